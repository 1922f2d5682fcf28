import type { Check } from '@/api/checks';
import { rowsOf } from '@/local-backend/server/businesses';
import { collection, type Kept } from '@/local-backend/server/records';
import { holdsSubLedgers } from '@/local-backend/books/subLedgers';
import { vouchers } from '@/local-backend/books/vouchers';

type KeptCheck = Omit<Check, 'relatedVoucherCount'> & { companyId: string; createDate?: number };

export const checks = collection<KeptCheck>('checks');

holdsSubLedgers('CHECK', (companyId) =>
  rowsOf({ _id: companyId }, checks).map(({ accCode, number }) => ({ accCode, title: number })),
);

export const checkOf = (business: { _id: string }, code: string | number | null | undefined) =>
  rowsOf(business, checks).find(({ accCode }) => accCode !== undefined && String(accCode) === String(code));

/** How many vouchers use each cheque of a business, by its code. */
export function voucherCounts(companyId: string): Map<string, number> {
  const counts = new Map<string, number>();
  for (const voucher of vouchers) {
    if (voucher.companyId !== companyId || voucher.deletedBy) continue;
    const codes = new Set(voucher.voucherItems.map(({ accountSlug2 }) => String(accountSlug2 ?? '')));
    for (const code of codes) counts.set(code, (counts.get(code) ?? 0) + 1);
  }
  return counts;
}

/** A cheque pays once. */
export const isCheckUsed = ({ companyId, accCode }: Kept<KeptCheck>) => voucherCounts(companyId).has(String(accCode));
