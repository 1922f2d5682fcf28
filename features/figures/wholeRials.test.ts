import { linesInWholeRials } from './wholeRials';

/** Debits above 0, credits below. The first line is the total. */
const cut = (...amounts: number[]) =>
  linesInWholeRials(
    amounts.map((amount) => (amount > 0 ? { debitAmount: amount } : { creditAmount: -amount })),
    0,
  ).map(({ debitAmount = 0, creditAmount = 0 }) => debitAmount - creditAmount);

test.each([
  ['an expense with 10 % VAT in it', [-1_000_000, 909_090.91, 90_909.09], [-1_000_000, 909_091, 90_909]],
  ['half off 1,000,001', [500_000.5, 500_000.5, -1_000_001], [500_000, 500_001, -1_000_001]],
  ['a sale of three parts', [100, -33.33, -33.33, -33.34], [100, -34, -33, -33]],
  ['whole amounts', [110, -100, -10], [110, -100, -10]],
])('%s is posted in whole rials', (_what, amounts, posted) => {
  expect(cut(...amounts)).toEqual(posted);
});
