import { linesInWholeRials } from './wholeRials';

/** Debits above 0, credits below. The first line is the total, and `vats` are the last ones. */
const cut = (amounts: number[], vats: number) => {
  const lines = amounts.map((amount) => (amount > 0 ? { debitAmount: amount } : { creditAmount: -amount }));
  const isVat = (line: (typeof lines)[number]) => lines.indexOf(line) >= lines.length - vats;
  return linesInWholeRials(lines, lines[0], isVat).map(
    ({ debitAmount = 0, creditAmount = 0 }) => debitAmount - creditAmount,
  );
};

test.each<[string, number[], number[], number]>([
  ['an expense with 10 % VAT in it', [-1_000_000, 909_090.91, 90_909.09], [-1_000_000, 909_091, 90_909], 1],
  ['half off 1,000,001', [500_000.5, 500_000.5, -1_000_001], [500_000, 500_001, -1_000_001], 0],
  ['a sale of three parts', [100, -33.33, -33.33, -33.34], [100, -34, -33, -33], 0],
  [
    'a discount that two kinds of goods share, with VAT',
    [28_691_666.3, -25_000_000, -3_333_333, 2_126_923.09, 123_076.91, -2_608_333.3],
    [28_691_666, -25_000_000, -3_333_333, 2_126_924, 123_076, -2_608_333],
    1,
  ],
  ['whole amounts', [110, -100, -10], [110, -100, -10], 1],
])('%s is posted in whole rials', (_what, amounts, posted, vats) => {
  expect(cut(amounts, vats)).toEqual(posted);
});
