import type { InvoiceReturn } from '@/api/returns';
import { moveStock } from './items';
import { rowsOf } from './server/businesses';
import { collection, type Kept } from './server/records';
import { unpost } from './vouchers';

/** What customers gave back. Each has its voucher. */
export const invoiceReturns = collection<InvoiceReturn & { companyId: string }>('invoiceReturns');

export const returnsOf = (business: { _id: string }, invoiceId: string): Kept<InvoiceReturn>[] =>
  rowsOf(business, invoiceReturns).filter((one) => one.invoiceId === invoiceId);

/** For an invoice that counts no more: neither do its returns, in stock or in the books. */
export function undoReturns(business: { _id: string }, invoiceId: string, userId: string) {
  for (const one of returnsOf(business, invoiceId)) {
    for (const { _id, variantId, returnedQuantity } of one.items) {
      moveStock(_id, variantId ?? undefined, -returnedQuantity);
    }
    if (one.voucherId) unpost(business._id, one.voucherId, userId);
    invoiceReturns.remove(one);
  }
}
