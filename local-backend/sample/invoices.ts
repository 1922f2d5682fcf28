import { invoices } from '@/local-backend/invoices';
import { addPayment } from '@/local-backend/payments';
import { rowsOf } from '@/local-backend/server/businesses';
import { DAY } from '@/local-backend/server/clock';
import { newId } from '@/local-backend/server/records';
import { documentOf } from './documents';
import { at, type Shop } from './shop';

interface Progress {
  /** Of the total. */
  paidShare?: number;
  /** Of the goods. */
  deliveredShare?: number;
  deleted?: boolean;
  /** Ids of the pictures of its payment. */
  attachments?: string[];
}

export function addInvoice(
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
    deliveryNotes: submittedQuantity ? [{ submittedItems: [{ submittedQuantity }] }] : [],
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
