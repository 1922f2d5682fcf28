/*
 * Checks how voucher lines are built from account paths, bank accounts and default accounts, and
 * how they are sent and shown. Much of it is about fallbacks: which side, code or title wins when
 * several are given, and what is left when one is missing, empty or 0.
 */
import {
  buildBankVoucherItemFromPath,
  buildVoucherItemLineForApi,
  expenseDefaultFromToVoucherItem,
  expenseDefaultToToVoucherItem,
  incomeDefaultFromToVoucherItem,
  incomeDefaultToToVoucherItem,
  pathToVoucherItem,
  voucherLineCodeForDisplay,
} from './voucherLines';

const levels = { generalType: '1', subsidiaryType: '1000', detailedType: '1100', accountSlug: '1102' };
const path = { ...levels, accountSlug2: '1001' };

test('a path becomes a line on the side of the option, else of the path', () => {
  const sidesOf = (...values: Parameters<typeof pathToVoucherItem>) => {
    const { debitCredit, defaultDebitCredit } = pathToVoucherItem(...values);
    return [debitCredit, defaultDebitCredit];
  };
  // Without any side both fall back to DEBIT. In the next case the option sets the side shown, and
  // the account's own side stays as it was.
  expect(sidesOf(path)).toEqual(['DEBIT', 'DEBIT']);
  expect(sidesOf({ ...path, defaultDebitCredit: 'DEBIT' }, { debitCredit: 'CREDIT' })).toEqual(['CREDIT', 'DEBIT']);
  expect(sidesOf({ ...path, defaultDebitCredit: 'CREDIT' })).toEqual(['CREDIT', 'CREDIT']);
  expect(pathToVoucherItem(null)).toEqual({});
  // Missing levels become empty strings, not undefined.
  expect(pathToVoucherItem({ generalType: '1' })).toMatchObject({ accountSlug: '', accountSlug2: '' });
});

test('the line of a bank account is named after it', () => {
  const titleOf = ({ accountSlug2 }: { accountSlug2?: unknown }) => `account ${String(accountSlug2)}`;
  const build = (bank: object | null) => buildBankVoucherItemFromPath(path, bank, titleOf);
  // The bank's own code, 7, takes the place of the path's "1001".
  expect(build({ _id: 'b', accCode: 7, accountName: 'Main' })).toMatchObject({
    ...levels,
    accountSlug2: 7,
    selectedAccountTitle: 'Main',
  });
  // An empty name counts as none, and the title is then made from the line with the bank's code
  // already in it.
  expect(build({ _id: 'b', accCode: 7, accountName: '' })?.selectedAccountTitle).toBe('account 7');
  expect(build({ _id: 'b' })?.accountSlug2).toBe('1001');
  // Without the bank's `_id`, or without a way to make a title, there is no line at all.
  expect(build({ accCode: 7 })).toBeNull();
  expect(buildBankVoucherItemFromPath(path, { _id: 'b' }, undefined)).toBeNull();
});

test('default accounts become the lines that forms start with, each with its record', () => {
  const account = { ...levels, debitCredit: 'DEBIT', accountName: 'Banks', accountType: 'BANK' } as const;
  const record = { id: 0, name: 'Main' };
  for (const [build, debitCredit] of [
    [expenseDefaultFromToVoucherItem, 'DEBIT'],
    [expenseDefaultToToVoucherItem, 'CREDIT'],
    [incomeDefaultFromToVoucherItem, 'DEBIT'],
    [incomeDefaultToToVoucherItem, 'CREDIT'],
  ] as const) {
    // The builder sets the side shown, while the account's own side moves to `defaultDebitCredit`.
    const line = { ...account, debitCredit, defaultDebitCredit: 'DEBIT' };
    expect(build({ ...account, accountSlug2: record })).toEqual({
      ...line,
      accountSlug2: record,
      selectedAccountTitle: 'Main',
    });
    // A bare code brings no name, so the title is that of the account; when that is empty too, it
    // is the account's code, "1102".
    expect(build({ ...account, accountSlug2: 5 })).toMatchObject({ accountSlug2: 5, selectedAccountTitle: 'Banks' });
    expect(build(account)).toEqual({ ...line, accountSlug2: null, selectedAccountTitle: 'Banks' });
    expect(build({ ...account, accountName: '', accountSlug2: '' })).toMatchObject({
      accountSlug2: null,
      selectedAccountTitle: '1102',
    });
    expect(build(null)).toEqual({});
  }
});

test('a line is sent with its account, its code and its amount alone', () => {
  const send = (accountSlug2?: string | number | { id: string | number; name: string }) =>
    buildVoucherItemLineForApi(
      { ...levels, accountSlug2, debitCredit: 'CREDIT', defaultDebitCredit: 'DEBIT', selectedAccountTitle: 'Main' },
      { creditAmount: 5 },
    );
  // The id of a record is sent as a string, 12 as "12". The side shown and the title stay behind.
  expect(send({ id: 12, name: 'Main' })).toEqual({
    ...levels,
    accountSlug2: '12',
    defaultDebitCredit: 'DEBIT',
    creditAmount: 5,
  });
  // Bare codes keep their type, and an empty code or an empty id is sent as null.
  expect([send(12), send('12'), send(''), send({ id: '', name: 'x' })].map((line) => line.accountSlug2)).toEqual([
    12,
    '12',
    null,
    null,
  ]);
  expect(buildVoucherItemLineForApi(undefined, { debitAmount: 5 })).toEqual({ debitAmount: 5 });
});

test('a line shows the code of its record, else of its account', () => {
  const shown = [{ id: 0, name: 'x' }, { id: '', name: 'x' }, 7, '', undefined].map((accountSlug2) =>
    voucherLineCodeForDisplay({ accountSlug: '1101', accountSlug2 }),
  );
  // An id of 0 is a code and is shown. An empty id gives way to the record's name, an empty code
  // to the account's, and without a line the text is empty.
  expect([...shown, voucherLineCodeForDisplay(null)]).toEqual(['0', 'x', '7', '1101', '1101', '']);
});
