import type { DeliveryNote } from '@/api/deliveryNotes';
import { invoices } from '@/local-backend/invoices';
import { addPayment } from '@/local-backend/payments';
import { rowsOf } from '@/local-backend/server/businesses';
import { DAY } from '@/local-backend/server/clock';
import { newId } from '@/local-backend/server/records';
import { documentOf } from './documents';
import { addReceipt } from './payments';
import { at, type Sample, type Shop } from './shop';

interface Progress {
  /** Of the total. */
  paidShare?: number;
  /** Of the goods. */
  deliveredShare?: number;
  deleted?: boolean;
  /** Ids of the pictures of its payment. */
  attachments?: string[];
}

function addInvoice(
  shop: Shop,
  dueInDays: number,
  state: string,
  { paidShare = 0, deliveredShare = 0, deleted, attachments = [] }: Progress = {},
) {
  const index = rowsOf(shop.business, invoices).length;
  const { total, ...document } = documentOf(shop, index, dueInDays);
  const ordered = document.items.reduce((sum, { quantity }) => sum + quantity, 0);
  const submittedQuantity = Math.floor(ordered * deliveredShare);
  const {
    _id: invoiceId,
    companyId,
    customerId,
    createDate,
  } = invoices.put({
    ...document,
    invoiceNumber: `${shop.business.settings.invoiceNumberPrefix}${1001 + index}`,
    state,
    totalInvoicePrice: total,
    deliveryNotes: submittedQuantity ? [{ submittedItems: [{ submittedQuantity }] } as unknown as DeliveryNote] : [],
    deleted,
  });
  if (!paidShare) return;
  const date = createDate! + DAY / 2;
  addPayment({
    _id: newId(),
    companyId,
    invoiceId,
    customerId: customerId!,
    amount: total * paidShare,
    date,
    createDate: date,
    method: at(['CASH', 'BANK_TRANSFER', 'CHECK'], index),
    attachments,
  });
}

export const invoiceSample: Sample = {
  coffeeShop(shop) {
    const receipt = addReceipt('رسید انتقال وجه', 'بانک ملت', 'شماره پیگیری ۷۴۱۲۰۵');
    addInvoice(shop, 0, 'PAID', { paidShare: 1, attachments: [receipt] });
    addInvoice(shop, 0, 'PARTIAL_PAYMENT', { paidShare: 0.4, deliveredShare: 0.5 });
    addInvoice(shop, 0, 'UNPAID', { deliveredShare: 1 });
    addInvoice(shop, -1, 'PARTIAL_PAYMENT', { paidShare: 0.4 });
    addInvoice(shop, -1, 'UNPAID', { paidShare: 1.2 });
    addInvoice(shop, 1, 'UNPAID', { deleted: true });
    addInvoice(shop, 1, 'UNPAID', { paidShare: 0.4 });
    for (let days = 2; days <= 30; days += 2) addInvoice(shop, days, 'UNPAID');
    for (let days = -5; days >= -60; days -= 5) addInvoice(shop, days, 'PAID', { paidShare: 1, deliveredShare: 1 });
  },
  exportShop(shop) {
    for (const days of [1, 1, 5, 12, 20]) addInvoice(shop, days, 'UNPAID');
    addInvoice(shop, -14, 'PAID', { paidShare: 1, deliveredShare: 1 });
  },
};
