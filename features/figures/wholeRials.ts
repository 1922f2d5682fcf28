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

/**
 * The same for a bill. What stands beside its VAT is first cut as one amount: a discount of 1,000,000 on goods and a service
 * has two shares with fractions, and the rial that they lose is theirs, not one of the VAT or of goods at whole prices.
 */
export function billInWholeRials(nets: readonly number[], vats: readonly number[], total: number) {
  const [net, ...wholeVats] = partsInWholeRials([round(sumOf(nets)), ...vats], total);
  return { nets: partsInWholeRials(nets, net), vats: wholeVats };
}

/**
 * The lines of a document's voucher in whole rials. `total` is the line that somebody owes, pays or gets, and `isVat` knows
 * those of its VAT.
 */
export function linesInWholeRials<Line extends Posted>(
  lines: readonly Line[],
  total: Line,
  isVat: (line: Line) => boolean,
): Line[] {
  const signOf = (line: Line) => (sideOf(line) === sideOf(total) ? -1 : 1);
  const partsOf = (some: readonly Line[]) => some.map((line) => signOf(line) * amountOf(line));
  const others = lines.filter((line) => line !== total);
  const [vatLines, netLines] = [others.filter(isVat), others.filter((line) => !isVat(line))];
  const { nets, vats } = billInWholeRials(partsOf(netLines), partsOf(vatLines), amountOf(total));
  const whole = new Map([[total, -wholeRials(amountOf(total))]]);
  for (const [index, line] of netLines.entries()) whole.set(line, nets[index]);
  for (const [index, line] of vatLines.entries()) whole.set(line, vats[index]);
  return lines.map((line) => ({ ...line, [sideOf(line)]: signOf(line) * whole.get(line)! }));
}
