/*
 * Checks the arithmetic of an opening balance: which lines belong to a kind, what each section
 * adds up to, and how the owners' lines are worked out again after a save or a merge. Small
 * builders turn account paths and amounts into voucher lines, which go through the real functions
 * with the template's chart. Expected values are compared in order, so they also fix the sequence:
 * lines that stay, then written ones, then the owners'.
 */
import type { VoucherItem } from '@/api/vouchers';
import { businessStore } from '@/core/stores/business';
import { slugsOf } from '@/features/accounting/shared/coaTree';
import { chartOfTemplate, toPath } from '@/local-backend/books/charts';
import {
  balanceBesideKinds,
  balanceOfKind,
  buildOpeningOwnerEquityLines,
  layOpeningChanges,
  linesOfKind,
  openingTotal,
  replaceOpeningLines,
  summaryOf,
  withOwnerLines,
} from './openingLines';

/**
 * With `resolved` null, new lines go to the built-in accounts; tests about moved roles override
 * it.
 */
const accounts = { chart: chartOfTemplate().generalTypes, resolved: null };
/**
 * Codes count up from 10 in the order of the percents, so a sole owner is always `10` in the
 * expectations below.
 */
const owners = (...percents: number[]) => percents.map((percent, index) => ({ accCode: 10 + index, percent }));
/**
 * The fifth part of the path is the record's code. A path of four parts leaves `accountSlug2`
 * undefined, as for a single amount.
 */
const on = (path: string, debitAmount: number, creditAmount = 0): VoucherItem => {
  const [generalType, subsidiaryType, detailedType, accountSlug, accountSlug2] = path.split('/');
  return { generalType, subsidiaryType, detailedType, accountSlug, accountSlug2, debitAmount, creditAmount };
};
const bank = (amount: number) => on('1/1000/1100/1102/7', amount);
const payable = (amount: number) => on('2/3000/3100/3101/8', 0, amount);
const retained = '3/5000/5100/5103';
const codesAndAmounts = (lines: VoucherItem[]) =>
  lines.map(({ accountSlug2, debitAmount, creditAmount }) => [accountSlug2, debitAmount, creditAmount]);

// The last two columns are the owners' credits and debits. Credits share out assets less
// liabilities plus retained debits; debits share out retained credits. For the retained profit,
// 1000 - 300 = 700 gives 420 and 280, and the profit of 100 gives 60 and 40. The last owner takes
// the remainder: 1001 - 333.63 - 333.63 = 333.74.
test.each([
  ['three owners', [bank(1001)], owners(33.33, 33.33, 33.34), [333.63, 333.63, 333.74], [0, 0, 0]],
  ['hundredths that don’t divide', [bank(0.05)], owners(50, 50), [0.03, 0.02], [0, 0]],
  ['retained loss', [bank(1000), payable(200), on(retained, 100)], owners(100), [900], [0]],
  ['retained profit', [bank(1000), payable(300), on(retained, 0, 100)], owners(60, 40), [420, 280], [60, 40]],
  ['more owed than owned', [bank(100), payable(300)], owners(60, 40), [-120, -80], [0, 0]],
  ['a reserve of another year', [bank(500), on('3/5000/5100/5109', 0, 50)], owners(50, 50), [250, 250], [25, 25]],
  ['codes sent as numbers', [{ ...bank(10), generalType: 1 as unknown as string }], owners(100), [10], [0]],
])('the owners’ lines balance the sheet: %s', (_name, lines, people, credits, debits) => {
  const rest = summaryOf(lines.filter((line) => slugsOf(line)[0] === '3'));
  const shares = buildOpeningOwnerEquityLines(lines, people, rest);
  expect(shares.map((line) => line.creditAmount)).toEqual(credits);
  expect(shares.map((line) => line.debitAmount)).toEqual(debits);
  const { debitSum, creditSum } = summaryOf([...lines, ...shares]);
  expect(debitSum).toBe(creditSum);
  const all = [...lines, ...shares];
  expect(openingTotal(all, 'assets')).toBeCloseTo(openingTotal(all, 'liabilities') + openingTotal(all, 'equity'), 2);
});

// In rials each share is rounded to a whole number before the debit is taken off: 601 - 200 = 401
// and 400 - 133 = 267. With hundredths it is 600.6 - 199.8 = 400.8 and 400.4 - 133.2 = 267.2.
test.each([
  ['IRR', [401, 267]],
  ['EUR', [400.8, 267.2]],
])('in %s the owners’ parts are what they can be paid', (currencyCode, parts) => {
  // The store is shared and keeps this currency for the tests that follow. They have one owner,
  // who takes the whole amount unrounded, so their results don't depend on it.
  businessStore.updateSelectedBusinessSettings({ ...businessStore.selectedBusinessSettings, currencyCode });
  const lines = withOwnerLines([bank(1001), on(retained, 0, 333)], owners(60, 40), accounts);
  expect(lines.slice(2).map((line) => line.creditAmount! - line.debitAmount!)).toEqual(
    parts.map((part) => expect.closeTo(part)),
  );
});

test('a saved form replaces the lines of its own kind alone, and leaves out records without an amount', () => {
  const before = [bank(5), on('1/1000/1100/1102/9', 3), payable(2), on('3/5000/5100/5101/10', 0, 6)];
  const rows = [
    { accCode: 7, debitAmount: '12.5', creditAmount: '' },
    { accCode: 6, debitAmount: '0', creditAmount: 'x' },
  ];
  // Record 9 is missing from the rows and so loses its line, while record 6 comes to zero and gets
  // none. The owner is left with 12.5 - 2 = 10.5.
  const after = replaceOpeningLines(before, { kind: 'bank', rows, owners: owners(100), accounts });
  expect(codesAndAmounts(after)).toEqual([
    ['8', 0, 2],
    ['7', 12.5, 0],
    ['10', 0, 10.5],
  ]);
  // Of a long list only the first pages were seen.
  const part = replaceOpeningLines(before, { kind: 'bank', rows, isPart: true, owners: owners(100), accounts });
  expect(codesAndAmounts(part)).toContainEqual(['9', 3, 0]);
  expect(codesAndAmounts(part)).toContainEqual(['7', 12.5, 0]);
  // The rows leave 12.5 of equity, which can't be shared out among nobody. With nothing to share,
  // an empty list of owners would not throw.
  expect(() => replaceOpeningLines([], { kind: 'bank', rows, owners: [], accounts })).toThrow('no owner');
});

test('what a closed year hands on besides the rows, such as its VAT, is told by itself', () => {
  const lines = [bank(100), payable(30), on('1/1000/1600/1601/7', 9), on('2/3000/3300/3301/7', 4, 19)];
  const others = (['assets', 'liabilities', 'equity'] as const).map((section) =>
    balanceBesideKinds(lines, section, accounts),
  );
  // No kind claims accounts 1601 and 3301, so they remain: 9 on the debit side, and 19 - 4 = 15 on
  // the credit side.
  expect(others).toEqual([9, 15, 0]);
});

test('shares in a group of the business’s own are among its assets', () => {
  // General type 7 isn't among the built-in ones, so the line's `defaultDebitCredit` decides its
  // section.
  const lines = [bank(100), { ...on('7/8000/8100/8101', 50), defaultDebitCredit: 'DEBIT' as const }];
  const all = withOwnerLines(lines, owners(100), accounts);
  expect([openingTotal(all, 'assets'), openingTotal(all, 'equity')]).toEqual([150, 150]);
});

test('what the roles have left behind is still known, and stays where it stands', () => {
  // The roles now point to these accounts, while older lines still stand on 1201 and 5101, which
  // are recognised by their account type in the chart.
  const [elsewhere, owned] = ['1/1000/1200/1290', '3/5000/5100/5190'].map(toPath);
  const now = {
    ...accounts,
    resolved: { paths: { INVOICE_ACCOUNTS_RECEIVABLE: elsewhere, OPENING_OWNER_EQUITY: owned } },
  };
  const lines = [
    on('1/1000/1200/1201/1', 100),
    on('1/1000/1200/1290/1', 5),
    on('1/1000/1200/1201/2', 40),
    // Goods that came back have codes of items too, and are no stock.
    on('6/11000/11100/11103/9', 3),
    on('3/5000/5100/5101/10', 0, 148),
  ];
  expect(linesOfKind(lines, 'ar', now)).toMatchObject({ debitSum: 145 });
  expect(linesOfKind(lines, 'inventory', now)).toMatchObject({ debitSum: 0 });
  // Record 1 still comes to 100 + 5, so both its lines stay as they are. Record 2 changes on the
  // account where it stands, and record 3, which is new, goes to the role's account. The owner
  // gets 172 of receivables plus the 3 on 11103, which counts as a retained debit.
  const rows = [
    { accCode: 1, debitAmount: 105, creditAmount: 0 },
    { accCode: 2, debitAmount: 60, creditAmount: 0 },
    { accCode: 3, debitAmount: 7, creditAmount: 0 },
  ];
  const saved = replaceOpeningLines(lines, { kind: 'ar', rows, owners: owners(100), accounts: now });
  expect(saved.map((line) => [line.accountSlug, ...codesAndAmounts([line])[0]])).toEqual([
    ['11103', '9', 3, 0],
    ['1201', '1', 100, 0],
    ['1290', '1', 5, 0],
    ['1201', '2', 60, 0],
    ['1290', '3', 7, 0],
    ['5190', '10', 0, 175],
  ]);
});

test('what customers and suppliers have on one account is counted once', () => {
  const shared = { INVOICE_ACCOUNTS_RECEIVABLE: toPath('1/1000/1200/1201') };
  const paths = { ...shared, PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE: shared.INVOICE_ACCOUNTS_RECEIVABLE };
  const now = { ...accounts, resolved: { paths } };
  const lines = [on('1/1000/1200/1201/1', 100), on('1/1000/1200/1201/2', 0, 40)];
  // Both lines have general type 1, so receivables show 100 - 40 = 60 and payables, a kind of the
  // liabilities, find nothing in their section.
  expect((['ar', 'ap'] as const).map((kind) => balanceOfKind(lines, kind, now))).toEqual([60, 0]);
});

test('two kinds on one account don’t take each other’s lines away', () => {
  const path = { generalType: '1', subsidiaryType: '1000', detailedType: '1100', accountSlug: '1101' };
  const resolved = { paths: { PAYMENT_CASH_MAIN: path, PAYMENT_PETTY_CASH: path } };
  const save = (lines: VoucherItem[], kind: 'cash' | 'petty', accCode: number) =>
    replaceOpeningLines(lines, {
      kind,
      rows: [{ accCode, debitAmount: accCode, creditAmount: 0 }],
      owners: owners(100),
      accounts: { ...accounts, resolved },
    });
  // When petty cash is saved, record 1 isn't among its rows and its account is also that of cash,
  // so the line stays.
  expect(codesAndAmounts(save(save([], 'cash', 1), 'petty', 2))).toEqual([
    ['1', 1, 0],
    ['2', 2, 0],
    ['10', 0, 3],
  ]);
});

test('what a colleague has saved meanwhile stays, and the owners’ lines follow from both', () => {
  const begunWith = [bank(100), payable(40), on('3/5000/5100/5101/10', 0, 60)];
  const voucherItems = [bank(250), payable(40), on('3/5000/5100/5101/10', 0, 210)];
  // The colleague has removed the payable and added stock. This user left the payable at 40, so it
  // stays removed, and only the bank's change to 250 is laid over. Both sides changed the owner's
  // line, but it is dropped and worked out anew: 250 + 30 = 280.
  const newest = [bank(100), on('1/1000/1300/1301/9', 30), on('3/5000/5100/5101/10', 0, 130)];
  const merged = layOpeningChanges(newest, { begunWith, voucherItems }, { owners: owners(100), accounts });
  expect(codesAndAmounts(merged)).toEqual([
    ['7', 250, 0],
    ['9', 30, 0],
    ['10', 0, 280],
  ]);
});
