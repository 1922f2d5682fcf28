import type { VatAccount } from '@/api/registers';
import { checkErrors } from '@/ui/amounts/checks';
import { documentFigures, mapPurchaseItemToCore, type Figure, type ReckonedLine } from './documentFigures';

/** What a picked item or variant brings into a document. */
interface PickedItem {
  _id?: string;
  unitPrice?: Figure;
  discountRate?: Figure;
  discountFlat?: Figure;
  taxable?: Figure;
  quantity?: Figure;
  comment?: string;
  purchaseUnitPrice?: Figure;
  purchaseDiscountRate?: Figure;
  purchaseDiscountFlat?: Figure;
  purchaseTaxable?: Figure;
  purchaseQuantity?: Figure;
}

const withoutSign = (rate: Figure) => String(rate ?? '').replaceAll('%', '');

/** The first account with a rate, which may be written with its "%". */
export const findVatAccount = (rate: Figure, vatList: readonly VatAccount[]): VatAccount | undefined =>
  vatList.find(({ vatRate }) => vatRate === Number(withoutSign(rate)));

/**
 * The item with the VAT account that its line is billed by. Without one it keeps its rate: the customer must not be billed
 * another one, which nobody chose.
 */
export function withVatAccount<Item extends PickedItem>(
  item: Item,
  vatList: readonly VatAccount[],
  isPurchase = false,
) {
  const account = findVatAccount(isPurchase ? item.purchaseTaxable : item.taxable, vatList);
  if (!account) return item;
  const { _id: vatId, accCode, vatRate } = account;
  return isPurchase
    ? { ...item, purchaseTaxable: vatRate, purchaseVatAccCode: accCode, vatId }
    : { ...item, taxable: vatRate, vatAccCode: accCode, vatId };
}

const textOr = (value: Figure, standard: string) => String(value ?? '') || standard;
const unlessZero = (value: Figure) => (value ? String(value) : '');
const isNumeric = (value: Figure) => value !== undefined && !Number.isNaN(Number(value));

/** A line's total with its VAT, and the VAT in it, as texts. */
export function lineTotals(line: ReckonedLine) {
  if (!isNumeric(line.quantity) || !isNumeric(line.taxable)) return { total: '', tax: undefined };
  const { subTotal, vat } = documentFigures({ items: [line] });
  return { total: String(subTotal), tax: String(vat) };
}

/** The line that a document's editor makes of an item: its amounts as texts. Nothing for an item that isn't stored. */
export function createSimplifiedItem<Item extends PickedItem>(item: Item) {
  if (!item._id) return undefined;
  const sale = {
    unitPrice: textOr(item.unitPrice, '0'),
    discountRate: unlessZero(item.discountRate),
    discountFlat: unlessZero(item.discountFlat),
    taxable: item.taxable ? withoutSign(item.taxable) : item.taxable,
    quantity: textOr(item.quantity, '1'),
  };
  const purchase = {
    purchaseUnitPrice: textOr(item.purchaseUnitPrice, '0'),
    purchaseDiscountRate: unlessZero(item.purchaseDiscountRate),
    purchaseDiscountFlat: unlessZero(item.purchaseDiscountFlat),
    purchaseTaxable: item.purchaseTaxable ? withoutSign(item.purchaseTaxable) : '',
    purchaseQuantity: textOr(item.purchaseQuantity, '1'),
  };
  const sold = lineTotals(sale);
  const bought = lineTotals(mapPurchaseItemToCore(purchase));
  return {
    ...item,
    ...sale,
    ...purchase,
    comment: item.comment ?? '',
    totalPrice: sold.total,
    purchaseTotalPrice: bought.total,
    ...(bought.tax !== undefined && { purchaseTotalTax: bought.tax }),
    errors: {
      taxable: false,
      quantity: false,
      unitPrice: false,
      discountFlat: false,
      discountRate: false,
      totalPrice: checkErrors(sold.total),
      purchaseTaxable: false,
      purchaseQuantity: false,
      purchaseUnitPrice: false,
      purchaseDiscountFlat: false,
      purchaseDiscountRate: false,
      purchaseTotalPrice: checkErrors(bought.total),
    },
  };
}

export type DocumentLine = NonNullable<ReturnType<typeof createSimplifiedItem>>;
