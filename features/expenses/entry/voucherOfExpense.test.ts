import type { ResolvedPostingPaths } from '@/api/chartOfAccounts';
import type { MoneyKindName } from '@/core/request/forgetMoneyList';
import { moneyKinds } from '@/features/expenses/kinds';
import { createExpenseBody, isExpenseComplete } from './expenseBody';
import { blankExpense, type ExpenseEntry } from './expenseEntry';

const rates = [
  { _id: 'ten', accCode: 110, vatRate: 10 },
  { _id: 'nine', accCode: 109, vatRate: 9 },
  { _id: 'free', accCode: 100, vatRate: 0 },
].map((account) => ({ ...account, companyId: 'b', vatName: '' }));
const cash = { generalType: '1', subsidiaryType: '1000', detailedType: '1100', accountSlug: '1101', accountSlug2: '7' };
const rent = { generalType: '5', subsidiaryType: '9000', detailedType: '9100', accountSlug: '9103' };
const item = (totalAmount: string, vatAccCode: string | number) => ({ title: 'x', totalAmount, vatAccCode });

const bodyOf = (name: MoneyKindName, entry: Partial<ExpenseEntry>, paths?: ResolvedPostingPaths, vatList = rates) =>
  createExpenseBody(
    moneyKinds[name],
    { ...blankExpense(), description: 'why', ...entry },
    {
      companyId: 'b',
      fyId: 'y',
      currencyCode: 'EUR',
      vatList,
      paths,
      uploaded: ['new'],
      defaultFrom: cash,
      defaultTo: rent,
    },
  );

/** The from line, the to line, and the VAT lines with their codes. */
type Lines = [credit: number, debit: number, ...vat: [string | number, number][]];
const cases: [string, Partial<ExpenseEntry>, tax: number, Lines][] = [
  ['a new one has the VAT of the first account', { amount: '1000' }, 90.91, [1000, 909.09, [110, 90.91]]],
  ['a picked rate', { amount: '1000', vatAccCode: '109' }, 82.57, [1000, 917.43, [109, 82.57]]],
  ['no VAT', { amount: '1000', vatAccCode: 100 }, 0, [1000, 1000]],
  ['a rate that is gone', { amount: '1000', vatAccCode: 77 }, 0, [1000, 1000]],
  ['half a hundredth', { amount: '1.005', vatAccCode: 109 }, 0.08, [1, 0.92, [109, 0.08]]],
  [
    'parts, of which one has no VAT',
    { amount: '5', expenseItems: [item('500', '109'), item('600', 110), item('0.1', ''), item('0.2', '')] },
    95.83,
    [1100.3, 1004.47, [109, 41.28], [110, 54.55]],
  ],
];

test.each(cases)('the lines of %s balance, for both kinds', (_name, entry, tax, [credit, debit, ...vat]) => {
  for (const name of ['expense', 'income'] as const) {
    const body = bodyOf(name, entry);
    expect([body.amount, body.tax]).toEqual([entry.expenseItems ? 1100.3 : Number(entry.amount), tax]);
    const inputVat = { generalType: '1', subsidiaryType: '1000', detailedType: '1600', accountSlug: '1601' };
    const vatLines = vat.map(([code, debitAmount]) => ({
      ...inputVat,
      accountSlug2: name === 'income' ? String(code) : code,
      debitAmount,
    }));
    expect(body.voucherInfo).toMatchObject({
      companyFinancialYearId: 'y',
      autoOptions: { module: name.toUpperCase() },
      voucherItems: [{ ...cash, creditAmount: credit }, { ...rent, debitAmount: debit }, ...vatLines],
    });
    const sum = body.voucherInfo.voucherItems.reduce((total, line) => total + (line.debitAmount ?? 0), 0);
    expect(sum).toBeCloseTo(credit, 6);
  }
});

test('VAT goes where the business has it, and there is none without VAT accounts', () => {
  const path = { generalType: '1', subsidiaryType: '2', detailedType: '3', accountSlug: '4' };
  const lines = bodyOf('expense', { amount: '1100' }, { paths: { PURCHASE_INPUT_VAT: path } }).voucherInfo.voucherItems;
  expect(lines[2]).toMatchObject({ ...path, accountSlug2: 110, debitAmount: 100 });
  expect(bodyOf('expense', { amount: '1100' }, undefined, [])).toMatchObject({ tax: 0 });
});

test('the server gives the number that it has proposed, and keeps no field of the form', () => {
  const proposed = { amount: '1', expenseNumber: 'INC7', fetchedExpenseNumber: 'INC7' };
  expect(bodyOf('income', proposed)).toMatchObject({ incomeNumber: '', fromWho: '', attachments: ['new'] });
  const own = bodyOf('income', { ...proposed, expenseNumber: 'A1' });
  expect(own.incomeNumber).toBe('A1');
  expect(Object.keys(own)).not.toEqual(
    expect.arrayContaining([
      expect.stringMatching(/fetched|VoucherItem|newAtt|initial|vatAccCode|opened|expenseNumber/),
    ]),
  );
});

test('what is missing or no number is not saved', () => {
  const entry = { ...blankExpense(), name: 'a', description: 'b', amount: '5' };
  const isComplete = (changes: Partial<ExpenseEntry>) => isExpenseComplete({ ...entry, ...changes });
  expect(isComplete({})).toBe(true);
  expect(isComplete({ expenseItems: [item('5', '')], amount: '' })).toBe(true);
  const faults: Partial<ExpenseEntry>[] = [
    { name: '' },
    { description: '' },
    { amount: '' },
    { amount: '1.2.3' },
    { amount: '12,000' },
    { amount: '-5' },
    { expenseItems: [item('0', '')] },
    { expenseItems: [item('5', ''), { ...item('5', ''), title: '' }] },
    { _id: 'edited' },
  ];
  for (const fault of faults) expect([fault, isComplete(fault)]).toEqual([fault, false]);
});
