import { customers } from '@/local-backend/customers/customers';
import { items } from '@/local-backend/items';
import { vatAccounts } from '@/local-backend/books/registers';
import { rowsOf } from '@/local-backend/server/businesses';
import { at, noon, type Shop } from './shop';

/**
 * What the editor sends of an invoice or an estimate: for one of the shop's customers, one or two of its first items, and on
 * some a discount, or shipping with its VAT.
 */
export function documentOf({ business }: Shop, index: number, dueInDays: number) {
  const rates = rowsOf(business, vatAccounts);
  const goods = rowsOf(business, items).slice(0, 6);
  const lineOf = (line: number) => {
    const { _id, unitPrice = 0, discountRate = 0, discountFlat = 0, taxable } = at(goods, line);
    const rate = Number.parseFloat(String(taxable));
    const vatId = rates.find(({ vatRate }) => vatRate === rate)?._id;
    return { _id, variantId: null, quantity: (line % 4) + 1, unitPrice, discountRate, discountFlat, vatId };
  };
  const isShipped = index % 5 === 1;
  return {
    customerId: at(rowsOf(business, customers).slice(0, 8), index)._id,
    items: [lineOf(index), ...(index % 3 ? [] : [lineOf(index + 1)])],
    createDate: noon(Math.min(dueInDays, 0) - (index % 9) - 1),
    dueDate: noon(dueInDays),
    discountFlat: 0,
    discountRate: index % 7 === 3 ? 5 : 0,
    shippingAmount: isShipped ? { IRR: 1_800_000, EUR: 12.5 }[business.settings.currencyCode] : 0,
    shippingVatId: isShipped ? rates.at(-1)?._id : null,
    termsAndConditions: business.settings.invoiceTerms,
  };
}
