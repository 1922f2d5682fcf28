import type { Voucher } from '@/api/vouchers';
import { missingOf } from './bookedAmounts';
import { ofStatementLine } from './references';

const [account, other] = [1001, 1002];

/** A voucher that changes accounts by these amounts, and the lines that it names. */
const voucher = (moves: Record<number, number>, lines: Record<string, [accCode: number, amount: number] | undefined>) =>
  ({
    voucherItems: Object.entries(moves).map(([accountSlug2, amount]) => ({
      accountSlug2,
      debitAmount: Math.max(0, amount),
      creditAmount: Math.max(0, -amount),
    })),
    references: Object.entries(lines).map(([id, moved]) => ({
      ...ofStatementLine(id),
      ...(moved && { moved: { accCode: moved[0], amount: moved[1] } }),
    })),
  }) as unknown as Voucher;

test.each<[string, number, Voucher[], number | undefined]>([
  ['all', -55, [voucher({ [account]: -55 }, { line: [account, -55] })], 0],
  ['nothing, as it came out of another account', -55, [voucher({ [other]: -55 }, { line: [account, -55] })], -55],
  ['a part', 67, [voucher({ [account]: 18 }, { line: [account, 67] })], 49],
  ['two parts', 67, [voucher({ [account]: 18 }, {}), voucher({ [account]: 49 }, { line: [account, 67] })], 0],
  ['too much', 8, [voucher({ [account]: 8 }, { line: [account, 8] }), voucher({ [account]: 8 }, {})], -8],
  [
    'only the other one of two lines that are tied to the rent',
    -71,
    [voucher({ [account]: -55 }, { rent: [account, -55], line: [account, -71] })],
    -71,
  ],
  ['wages with their fee', -100, [voucher({ [account]: -102 }, { line: [account, -100], fee: [account, -2] })], 0],
  [
    'its side of a transfer between two deposits',
    -30,
    [voucher({ [account]: -30, [other]: 30 }, { line: [account, -30], came: [other, 30] })],
    0,
  ],
  ['what nobody can tell', -71, [voucher({ [account]: -55 }, { rent: undefined, line: [account, -71] })], undefined],
])('the books have %s', (_what, transferAmount, entries, missing) => {
  const moved = { accCode: account, amount: transferAmount };
  expect(missingOf({ ...ofStatementLine('line'), moved }, entries)).toBe(missing);
});
