import { defaultYearOf, rolePath } from '@/local-backend/books/charts';
import { checks } from '@/local-backend/documents/checks';
import { customers } from '@/local-backend/customers/customers';
import { totalOf } from '@/local-backend/documents/documents';
import { items } from '@/local-backend/items';
import { enterPayment } from '@/local-backend/documents/payments';
import { enterPurchase } from '@/local-backend/documents/purchaseRoutes';
import { purchases } from '@/local-backend/documents/purchases';
import { vatAccounts } from '@/local-backend/books/registers';
import { asSent } from '@/local-backend/server/input';
import { rowsOf } from '@/local-backend/server/businesses';
import { DAY } from '@/local-backend/server/clock';
import { at, noon, type Sample, type Shop } from './shop';

interface Progress {
  paidShare?: number;
  isArchived?: boolean;
  reviewRequired?: boolean;
  /** Paid by one of the shop's own cheques. */
  isByCheck?: boolean;
}

/** The stock that items have is what came with these purchases too. */
function addPurchase(shop: Shop, dueInDays: number, { paidShare, isByCheck, ...facts }: Progress = {}) {
  const { business, authors } = shop;
  const index = rowsOf(business, purchases).length;
  const goods = rowsOf(business, items).filter(
    ({ type, availableVariants }) => type === 'PRODUCT' && !availableVariants,
  );
  const suppliers = rowsOf(business, customers).filter(({ customerDisplayName }) =>
    ['شرکت نوآوران پویا', 'چاپ و بسته‌بندی آرمان', 'شرکت پخش البرز'].includes(customerDisplayName),
  );
  const vatId = rowsOf(business, vatAccounts).find(({ vatRate }) => vatRate === (index % 3 ? 10 : 0))?._id;
  const lineOf = (line: number) => {
    const { _id, purchaseUnitPrice } = at(goods, line);
    const price = purchaseUnitPrice || 1_000_000;
    const [purchaseQuantity, purchaseDiscountRate] = [(line % 5) + 2, line % 4 ? 0 : 5];
    return { _id, vatId, purchaseQuantity, purchaseUnitPrice: price, purchaseDiscountRate, purchaseDiscountFlat: 0 };
  };
  const purchase = enterPurchase(
    business,
    at(authors, index),
    asSent({
      ...facts,
      supplierId: at(suppliers, index)._id,
      items: index % 2 ? [lineOf(index)] : [lineOf(index), lineOf(index + 1)],
      createDate: noon(Math.min(dueInDays, 0) - (index % 6) - 1),
      dueDate: noon(dueInDays),
      discountFlat: 0,
      discountRate: 0,
      shippingAmount: index % 6 === 2 ? 900_000 : 0,
    }),
  );
  if (!paidShare) return;
  const date = purchase.createDate + DAY;
  const check = rowsOf(business, checks).find(({ type }) => type === 'ISSUED');
  const amount = Math.round(totalOf(purchase) * paidShare);
  const { customerId } = purchase;
  // The cheque has the payment's amount and supplier.
  if (isByCheck && check) checks.put(check, { amount, customerId });
  const checksPayable = rolePath(business._id, defaultYearOf(business)._id, 'OPENING_CHECK_ISSUED');
  enterPayment(
    business,
    {
      invoiceId: purchase._id,
      customerId,
      amount,
      method: isByCheck ? 'CHECK' : 'CASH',
      date,
      createDate: date,
    },
    isByCheck ? { ...checksPayable, accountSlug2: check?.accCode } : undefined,
    'purchase',
  );
}

export const purchaseSample: Sample = {
  coffeeShop(shop) {
    for (let days = -40; days < -28; days += 4) addPurchase(shop, days, { paidShare: 1, isArchived: true });
    for (let days = -26; days < 0; days += 4) addPurchase(shop, days, { paidShare: days % 3 ? 1 : 0 });
    addPurchase(shop, 2, { paidShare: 0.5, isByCheck: true });
    addPurchase(shop, 3, { reviewRequired: true });
    for (let days = 5; days <= 25; days += 2) addPurchase(shop, days, { paidShare: days % 3 ? 0 : 0.4 });
  },
};
