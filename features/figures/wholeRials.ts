import type { VoucherItem } from '@/api/vouchers';
import { cutDecimals } from '@/ui/amounts/cutDecimals';
import { round, sumOf } from './documentFigures';

type Posted = Pick<VoucherItem, 'debitAmount' | 'creditAmount'>;

const sideOf = ({ debitAmount }: Posted) => (debitAmount ? 'debitAmount' : 'creditAmount');
const amountOf = (line: Posted) => line[sideOf(line)] ?? 0;

/** A total as a business that counts in rials owes it: no smaller coin exists, and the rest is cut as it is shown. */
export const wholeRials = (amount: number): number => cutDecimals(amount, 0);

/**
 * The lines of a document's voucher in whole rials. Each is cut to the figure that is shown, and what the lines then lack
 * beside the total goes to the largest other line that has lost a fraction: of 1,000,000 with 10 % VAT in it, 909,091 and
 * 90,909. `total` is the place of the line that somebody owes, pays or gets.
 */
export function linesInWholeRials<Line extends Posted>(lines: readonly Line[], total: number): Line[] {
  const amounts = lines.map((line) => wholeRials(amountOf(line)));
  const signOf = (index: number) => (sideOf(lines[index]) === 'debitAmount' ? 1 : -1);
  const difference = sumOf(amounts.map((amount, index) => signOf(index) * amount));
  const [largest] = lines
    .map((_, index) => index)
    .filter((index) => index !== total && amounts[index] !== round(amountOf(lines[index])))
    .sort((one, other) => amounts[other] - amounts[one]);
  if (difference && largest !== undefined) amounts[largest] -= signOf(largest) * difference;
  return lines.map((line, index) => ({ ...line, [sideOf(line)]: amounts[index] }));
}
