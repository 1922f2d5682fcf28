import type { InvoiceReturn } from '@/api/returns';
import { round, sumOf } from '@/features/figures/documentFigures';
import { unpostVoucher, vouchers } from '@/local-backend/books/vouchers';
import { moveStock } from '@/local-backend/items';
import { collection, type Kept } from '@/local-backend/server/records';
import { toReadLine, type KeptLine } from './documents';

/** Without its value, which its voucher holds. */
type KeptReturn = Omit<InvoiceReturn, 'items' | 'totalPrice'> & {
  companyId: string;
  items: (KeptLine & { returnedQuantity: number; indexId?: number })[];
};

/** What customers gave back. Each has its voucher, unless the goods had been given away. */
export const invoiceReturns = collection<KeptReturn>('invoiceReturns');

export const returnsOf = (business: { _id: string }, invoiceId: string): Kept<KeptReturn>[] =>
  invoiceReturns.by('invoiceId', invoiceId).filter(({ companyId }) => companyId === business._id);

/** How much less a customer owes for what came back: what the books say of their account. */
export function creditedFor({ voucherId }: Kept<KeptReturn>, accCode: number | undefined): number {
  const voucher = vouchers.get(voucherId);
  if (!voucher || voucher.deletedBy) return 0;
  const lines = voucher.voucherItems.filter(({ accountSlug2 }) => accountSlug2 === String(accCode));
  return round(sumOf(lines.map(({ debitAmount, creditAmount }) => (creditAmount ?? 0) - (debitAmount ?? 0))));
}

/** `accCode` is the account of the invoice's customer. */
export const toReadReturn = (one: Kept<KeptReturn>, accCode: number | undefined, origin: string): InvoiceReturn => ({
  ...one,
  items: one.items.map((line) => {
    const { returnedQuantity, indexId } = line;
    return { ...toReadLine(line, origin), returnedQuantity, indexId };
  }),
  totalPrice: creditedFor(one, accCode),
});

/** Puts what came back into stock (1), or takes it out again (-1). */
export function moveReturned({ items }: Kept<KeptReturn>, direction: 1 | -1) {
  for (const { _id, variantId, returnedQuantity } of items) {
    moveStock(_id, variantId ?? undefined, direction * returnedQuantity);
  }
}

/** For an invoice that counts no more: neither do its returns, in stock or in the books. */
export function undoReturns(business: { _id: string }, invoiceId: string, userId: string) {
  for (const one of returnsOf(business, invoiceId)) {
    moveReturned(one, -1);
    if (one.voucherId) unpostVoucher(business._id, one.voucherId, userId);
    invoiceReturns.remove(one);
  }
}
