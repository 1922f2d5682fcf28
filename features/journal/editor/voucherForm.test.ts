import type { StatementBean } from '@/api/bankDeposits';
import type { AccountingBankAccount } from '@/api/registers';
import type { VoucherDetails } from '@/api/vouchers';
import { hasChanged } from '@/core/hasChanged';
import { businessStore } from '@/core/stores/business';
import {
  checkLines,
  emptyForm,
  emptyVoucherLine,
  keptOfVoucher,
  noAccount,
  toBody,
  toCopy,
  toForm,
  toStatementForm,
  withNewest,
} from './voucherForm';

const bankAccounts = { generalType: '1', subsidiaryType: '1000', detailedType: '1100', accountSlug: '1102' };
const line = (debitAmount: string, creditAmount: string, accountSlug = '1102') => ({
  ...emptyVoucherLine(),
  ...bankAccounts,
  ...{ debitAmount, creditAmount, accountSlug },
});

test.each([
  ['nothing yet', [line('', ''), line('', '')], { voucherItems: [], isBalanced: true }],
  ['tenths', [line('0.1', ''), line('0.2', ''), line('', '0.3')], { debitTotal: 0.3, isBalanced: true }],
  ['both amounts on a line', [line('8', '3'), line('', '5')], { debitTotal: 8, creditTotal: 8, isBalanced: true }],
  ['a difference', [line('100', ''), line('', '99.99')], { creditTotal: 99.99, isBalanced: false, hasError: false }],
  ['a refused amount before a good one', [line('1.2.3', ''), line('5', ''), line('', '5')], { hasError: true }],
  ['an amount below 0', [line('5', ''), line('', '5'), line('', '-5')], { creditTotal: 5, isBalanced: false }],
  ['a sum that is no longer exact', [line('9e15', '')], { hasError: true }],
  ['an amount without an account', [line('5', '', ''), line('', '5')], { isBalanced: true, lacksAccount: true }],
  ['no account where there is no amount', [line('5', ''), line('', '5'), line('', '', '')], { lacksAccount: false }],
])('a voucher with %s', (_case, lines, expected) => {
  const settings = businessStore.selectedBusinessSettings;
  businessStore.updateSelectedBusinessSettings({ ...settings, currencyCode: 'EUR' });
  expect(checkLines(lines)).toMatchObject(expected);
  businessStore.updateSelectedBusinessSettings(settings);
});

test('a row counts as input once something stands in it, and files while they are switched on', () => {
  const form = emptyForm();
  const isInput = (changes: Partial<typeof form>) =>
    hasChanged(keptOfVoucher({ ...form, ...changes }), keptOfVoucher(form));
  expect(isInput({ lines: [...form.lines, emptyVoucherLine()], hasAttachments: true })).toBe(false);
  expect(isInput({ lines: [...form.lines, line('', '')] })).toBe(true);
  expect(isInput({ hasAttachments: true, newFiles: [{ uri: 'file:///a.jpg', fileName: 'a.jpg', type: '' }] })).toBe(
    true,
  );
});

const stored: VoucherDetails = {
  ...{ _id: 'v', number: 7, companyId: 'c', companyFinancialYearId: 'y', description: 'اجاره', createDate: 5 },
  ...{ type: 'AUTO', voucherKind: 'REGULAR', reviewRequired: true, manualNumber: 120 },
  attachments: ['https://files/one.jpg', 'https://files/two.jpg'],
  voucherItems: [
    {
      ...bankAccounts,
      ...{ _id: 'line', debitAmount: 0, creditAmount: 8, accountSlug2: 1001, lineDescription: 'آبان' },
      ...{ generalType_Name: 'a', subsidiaryType_Name: 'b', detailedType_Name: 'c', accountSlug_Name: 'BANK' },
      ...{ accountSlug2_Name: 'حساب جاری', accountType: 'BANK' },
      analyticalTags: [{ tagDefinitionId: 'branch', tagValueId: 'off' }],
    },
  ],
};

test('an edit sends back all that its lines came with, a copy none of what made the original that very voucher', () => {
  const form = toForm(stored);
  expect(form.lines[0]).toMatchObject({ debitAmount: '', creditAmount: '8', selectedAccountTitle: 'حساب جاری' });
  const kept = { ...form, attachments: form.attachments.slice(1) };
  expect(toBody(kept, ['new'])).toMatchObject({ manualNumber: '120', attachments: ['https://files/two.jpg', 'new'] });
  expect(toBody({ ...form, hasAttachments: false }, []).attachments).toEqual([]);
  const { debitAmount: _none, ...rest } = stored.voucherItems[0];
  expect(JSON.parse(JSON.stringify(toBody(form, []).voucherItems))).toEqual([{ ...rest, accountSlug2: '1001' }]);

  const copy = toBody(toCopy(stored), []);
  expect(copy).toMatchObject({ createDate: 43_200_000, reviewRequired: false, manualNumber: '', attachments: [] });
  expect(copy.voucherItems[0]).toMatchObject({ creditAmount: 8, analyticalTags: rest.analyticalTags });
  expect(copy.voucherItems[0]).not.toHaveProperty('_id');
});

test('owners’ credits below 0 stand as they are stored, and can’t be typed', () => {
  const [{ debitAmount: _none, ...item }] = stored.voucherItems;
  const owing = { ...stored, voucherItems: [item, { ...item, creditAmount: -8 }] };
  for (const { lines } of [toForm(owing), toCopy(owing)]) {
    expect(checkLines(lines)).toMatchObject({ creditTotal: 0, hasError: false, isBalanced: true });
    const [first, second] = lines;
    expect(checkLines([first, { ...second, creditAmount: '-9' }]).hasError).toBe(true);
  }
  const [, { creditAmount, ...sent }] = toBody(toForm(owing), []).voucherItems;
  expect([creditAmount, Object.keys(sent)]).toEqual([-8, expect.not.arrayContaining(['stored'])]);
});

test('what a colleague has written into other fields of a line stays, and amounts come from one of the two', () => {
  const opened = { ...toForm(stored), lines: [line('8', ''), line('', '8')] };
  const [first, second] = opened.lines;
  const newest = {
    ...opened,
    lines: [
      { ...first, debitAmount: '9' },
      { ...second, creditAmount: '9', key: -1 },
    ],
  };
  const [described, paid] = [
    { ...opened, lines: [{ ...first, lineDescription: 'آبان' }, second] },
    {
      ...opened,
      lines: [
        { ...first, debitAmount: '5' },
        { ...second, creditAmount: '5' },
      ],
    },
  ].map((edited) => withNewest(newest, opened, edited).lines);
  expect(described).toMatchObject([{ debitAmount: '9', lineDescription: 'آبان' }, { creditAmount: '9' }]);
  expect(paid).toMatchObject([{ debitAmount: '5' }, { creditAmount: '5' }]);

  const replaced = { ...newest, lines: [line('9', '', '1101'), line('', '9')] };
  const edited = { ...opened, lines: [{ ...first, lineDescription: 'آبان' }, second, line('', '')] };
  expect(withNewest(replaced, opened, edited).lines).toBe(edited.lines);
});

const banks = [
  { accountName: 'جاری', accountNumber: '5412087369', accCode: 1001 },
  { accountName: 'پشتیبان', accountNumber: '11045510345671', accCode: 1002 },
] as AccountingBankAccount[];
const known = { accountSlug: '1109', accountSlug2: '1002', selectedAccountTitle: 'پشتیبان' };

test.each([
  ['money out', -2500, '110-455-1034567-1', { ...known, creditAmount: '2500', debitAmount: '' }],
  ['no amount', Number.NaN, '110-455-1034567-1', { ...known, debitAmount: '0' }],
  ['a deposit that no account has', 2500, '110-455-1034567-2', { ...noAccount, debitAmount: '2500' }],
])('a line of a bank statement: %s', (_case, transferAmount, depositNumber, expected) => {
  const statement = { transferAmount, description: 'کارمزد', date: 'Mon Jan 01 09:00:00 IRST 2024' } as StatementBean;
  const form = toStatementForm(statement, depositNumber, banks, { ...bankAccounts, accountSlug: '1109' });
  expect(form).toMatchObject({ description: 'کارمزد', lines: [expected, {}] });
  expect(checkLines(form.lines).lacksAccount).toBe(!expected.accountSlug);
  expect(new Date(form.createDate).toISOString()).toBe('2024-01-01T12:00:00.000Z');
});
