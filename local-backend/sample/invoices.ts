import { invoices } from '@/local-backend/invoices';
import { rowsOf } from '@/local-backend/server/businesses';
import { documentOf } from './documents';
import type { Shop } from './shop';

interface Progress {
  /** Of the total. */
  paidShare?: number;
  /** Of the goods. */
  deliveredShare?: number;
  deleted?: boolean;
}

export function addInvoice(
  shop: Shop,
  dueInDays: number,
  state: string,
  { paidShare = 0, deliveredShare = 0, deleted }: Progress = {},
) {
  const index = rowsOf(shop.business, invoices).length;
  const { total, ...document } = documentOf(shop, index, dueInDays);
  const ordered = document.items.reduce((sum, { quantity }) => sum + quantity, 0);
  const submittedQuantity = Math.floor(ordered * deliveredShare);
  invoices.put({
    ...document,
    invoiceNumber: `${shop.business.settings.invoiceNumberPrefix}${1001 + index}`,
    state,
    totalInvoicePrice: total,
    payments: total * paidShare,
    deliveryNotes: submittedQuantity ? [{ submittedItems: [{ submittedQuantity }] }] : [],
    deleted,
  });
}
