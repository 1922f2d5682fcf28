import type { VoucherItem } from '@/api/vouchers';
import { cutDecimals } from '@/ui/amounts/cutDecimals';
import { round, sumOf } from './documentFigures';

type Posted = Pick<VoucherItem, 'debitAmount' | 'creditAmount'>;

const sideOf = ({ debitAmount }: Posted) => (debitAmount ? 'debitAmount' : 'creditAmount');
const amountOf = (line: Posted) => line[sideOf(line)] ?? 0;

/** A total as a business that counts in rials owes it: no smaller coin exists, and the rest is cut as it is shown. */
export const wholeRials = (amount: number): number => cutDecimals(amount, 0);

/**
 * What a total is made up of, in whole rials; parts below 0 lower it. Each is cut to the figure that is shown, and what they
 * then lack goes to the largest that has lost a fraction: of 1,000,000 with 10 % VAT in it, 909,091 and 90,909. Where all
 * are whole but don't make up the total, it goes to the largest.
 */
export function partsInWholeRials(parts: readonly number[], total: number): number[] {
  const whole = parts.map(wholeRials);
  const missing = wholeRials(total) - sumOf(whole);
  const bySize = parts.map((_, index) => index).sort((one, other) => Math.abs(whole[other]) - Math.abs(whole[one]));
  const largest = bySize.find((index) => whole[index] !== round(parts[index])) ?? bySize[0];
  if (missing) whole[largest] += missing;
  return whole;
}

/** The lines of a document's voucher in whole rials. `total` is the place of the line that somebody owes, pays or gets. */
export function linesInWholeRials<Line extends Posted>(lines: readonly Line[], total: number): Line[] {
  const signOf = (line: Line) => (sideOf(line) === sideOf(lines[total]) ? -1 : 1);
  const parts = lines.map((line, index) => (index === total ? 0 : signOf(line) * amountOf(line)));
  const whole = partsInWholeRials(parts, amountOf(lines[total]));
  whole[total] = -wholeRials(amountOf(lines[total]));
  return lines.map((line, index) => ({ ...line, [sideOf(line)]: signOf(line) * whole[index] }));
}
