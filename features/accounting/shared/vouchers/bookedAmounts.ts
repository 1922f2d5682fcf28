import type { Voucher, VoucherItem, VoucherReference } from '@/api/vouchers';
import { round, sumOf } from '@/features/figures/documentFigures';
import { isOfLine } from './references';

type Line = Pick<VoucherItem, 'accountSlug2' | 'debitAmount' | 'creditAmount'>;

/** By how much these lines change an account; debits are above 0. */
export const movedOn = (lines: readonly Line[], accCode: number | string): number =>
  round(
    sumOf(
      lines.map(({ accountSlug2, debitAmount, creditAmount }) =>
        String(accountSlug2) === String(accCode) ? (debitAmount ?? 0) - (creditAmount ?? 0) : 0,
      ),
    ),
  );

/**
 * What is missing in the books of a line of a bank statement: it is there as far as its vouchers move its amount on the
 * account of its deposit. These may enter other lines too, which may have further vouchers: all that hang together count as
 * one. Undefined where nobody knows what one of the lines has moved.
 */
export function missingOf({ referenceId, moved }: VoucherReference, vouchers: readonly Voucher[]): number | undefined {
  const lines = new Map([[referenceId, moved]]);
  for (const link of vouchers.flatMap(({ references = [] }) => references)) {
    if (isOfLine(link) && link.referenceId !== referenceId) {
      lines.set(link.referenceId, link.moved);
    }
  }
  const all = [...lines.values()];
  if (!moved || !all.every((one) => one !== undefined)) return undefined;
  const { accCode } = moved;
  const atBank = sumOf(all.map((one) => (one.accCode === accCode ? one.amount : 0)));
  const items = vouchers.flatMap(({ voucherItems }) => voucherItems);
  return round(atBank - movedOn(items, accCode));
}
