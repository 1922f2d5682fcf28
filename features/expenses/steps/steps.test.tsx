import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { getAllChecks } from '@/api/balances';
import { createAccountSlugFourthLevel, updateDefaultAccountMappings } from '@/api/chartOfAccounts';
import type { Check, CheckStatus } from '@/api/checks';
import { getExpenseLabelList, getExpenseList, getIncomeList, type Expense } from '@/api/expenses';
import { getBankList } from '@/api/registers';
import { getVoucherByVoucherId, type VoucherItem } from '@/api/vouchers';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { moneyKinds } from '@/features/expenses/kinds';
import { button, press, startingWith } from '@/testing/hand';
import { container, currentRoute, openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';

const shop = 'business-toranj';
const backend = ownersBackend();

const isOff = async (name: string) => (await button(name)).getAttribute('aria-disabled') === 'true';
const field = async (label: string) =>
  (await screen.findAllByRole('textbox', { name: new RegExp(`^${t(label)}`) })).at(-1) as HTMLInputElement;
const write = async (label: string, value: string) => fireEvent.change(await field(label), { target: { value } });
const told = () => toastStore.messages.at(-1)?.message;
const goOn = async (route: string) => {
  await press(t('SAVE_N_CONTINUE'));
  await waitFor(() => expect(currentRoute()).toBe(route));
};
const save = async () => {
  await waitFor(async () => expect(await isOff(t('SAVE_N_EXIT'))).toBe(false));
  await press(t('SAVE_N_EXIT'));
  await waitFor(() => expect(currentRoute()).toMatch(/^(ExpensesScreen|IncomeScreen)$/));
};
const linesOf = ({ voucherId }: Expense) =>
  act(async () => {
    const reply = await getVoucherByVoucherId(shop, businessStore.selectedFYId, voucherId!);
    return reply!.itemInfo!.voucherItems.map(({ _id, ...line }: VoucherItem) => line);
  });

/** Opens the first step of a new entry, and fills it. */
async function begin(kind: 'expense' | 'income' = 'expense') {
  const { routes, texts } = moneyKinds[kind];
  const params = { shouldNavigate: true };
  if (kind === 'expense') openArea('AddExpenseStack', { screen: 'AddExpenseScreen', params });
  else openArea('AddIncomeStack', { screen: 'AddIncomeScreen', params });
  expect((await field(texts.number)).value).toMatch(/215$/);
  expect(await isOff(t('SAVE_N_CONTINUE'))).toBe(true);
  await write(texts.title, 'Lamp');
  await write('description', 'For the window');
  await goOn(routes.bookkeeping);
}

test.each(['اجاره مغازه', 'پیک و ارسال', 'خرید دانه سبز'])(
  'who only looks at the steps of %s changes nothing, in the books neither',
  async (name) => {
    const find = () => act(async () => (await getExpenseList(shop, 0, `&name=${name}`))!.items![0]);
    const expenseData = await find();
    const lines = await linesOf(expenseData);
    const { routes } = moneyKinds.expense;
    openArea('AddExpenseStack', { screen: 'ExpenseDetailsScreen', params: { expenseData } });
    await press(t('edit'));
    await press(new RegExp(`^${t('BASIC_INFO')}`));
    for (const step of ['bookkeeping', 'calculations', 'labels', 'attachments', 'edit'] as const) {
      await goOn(routes[step]);
    }
    await save();
    expect(await linesOf(expenseData)).toEqual(lines);
    expect(await find()).toMatchObject(expenseData);
  },
);

test.each(['expense', 'income'] as const)(
  'the money of an %s is booked where the user says, and belongs to nobody who was chosen before',
  async (kind) => {
    const { routes, treeRoot } = moneyKinds[kind];
    const [bank] = (await getBankList(shop))!.itemInfo!;
    await begin(kind);
    await press(/3000000 - /);
    await press(t('ACCOUNTS_RECEIVABLE'));
    await press(/یوسف کاظمی/);
    await press(/\d+ - یوسف کاظمی/);
    await press(t('BANKS'));
    await press(new RegExp(bank.accountName));
    await button(`${t('CODE')} ${bank.accCode} - ${bank.accountName}`);
    await goOn(routes.calculations);
    await write('amountTaxInc', '1000');
    await press(t('SAVE_N_GO_BACK'));
    await save();
    const getList = kind === 'expense' ? getExpenseList : getIncomeList;
    const [made] = await act(async () => (await getList(shop))!.items!);
    expect(made).toMatchObject({ name: 'Lamp', customerId: '', amount: 1000 });
    const money = { accountSlug2: String(bank.accCode) };
    const other = { generalType: treeRoot };
    expect(await linesOf(made)).toMatchObject(kind === 'expense' ? [money, other] : [other, money]);
  },
);

test('only cheques that can still pay are offered, and each is booked on the account of its kind', async () => {
  const all = async (type: Check['type']) => (await act(() => getAllChecks(shop, type)))!.itemInfo!.items;
  const [received, issued] = [await all('RECEIVED'), await all('ISSUED')];
  const find = (checks: Check[], status: CheckStatus, isUsed: boolean) =>
    new RegExp(
      `#${checks.find((one) => one.status === status && Boolean(one.relatedVoucherCount) === isUsed)!.number}`,
    );
  await begin();
  await press(/3000000 - /);
  await press(t('COA_CHEQUES_RECEIVABLE'));
  // Only cheques that stand in the books, and are still open, can be passed on.
  await button(find(received, 'RECEIVED', true));
  for (const [status, isUsed] of [
    ['RECEIVED', false],
    ['CLEARED', true],
  ] as const) {
    expect(screen.queryByRole('button', { name: find(received, status, isUsed) })).toBeNull();
  }
  expect(screen.queryByRole('button', { name: t('ADD_CHECK') })).toBeNull();

  await userEvent.click(await screen.findByText(t('ISSUED')));
  await button(t('ADD_CHECK'));
  expect(screen.queryByRole('button', { name: find(issued, 'CLEARED', true) })).toBeNull();
  await press(find(issued, 'ISSUED', false));
  await goOn('ExpenseCalculationsScreen');
  await write('amountTaxInc', '1000');
  await press(t('SAVE_N_GO_BACK'));
  await save();
  const [made] = await act(async () => (await getExpenseList(shop))!.items!);
  expect((await linesOf(made))[0]).toMatchObject({ generalType: '2', accountSlug: '3102', creditAmount: 1000 });
});

test('a cheque pays from the account on which it stands, also once another default account was chosen', async () => {
  await act(async () => {
    const { selectedFYId: year } = businessStore;
    await createAccountSlugFourthLevel(shop, year, '1/1000/1200', 'Safe', 'DEBIT', 'CHECK', '1209');
    const account = { generalType: '1', subsidiaryType: '1000', detailedType: '1200', accountSlug: '1209' };
    await updateDefaultAccountMappings(shop, year, { PAYMENT_CHECK: account });
  });
  const { items: received } = (await act(() => getAllChecks(shop, 'RECEIVED')))!.itemInfo!;
  const { number, accCode } = received.find(({ room }) => room!.CREDIT > 1000)!;
  await begin();
  await press(/3000000 - /);
  await press('Safe');
  await press(new RegExp(`#${number}`));
  await goOn('ExpenseCalculationsScreen');
  await write('amountTaxInc', '1000');
  await press(t('SAVE_N_GO_BACK'));
  await save();
  const [made] = await act(async () => (await getExpenseList(shop))!.items!);
  const booked = { accountSlug: '1202', accountSlug2: String(accCode), creditAmount: 1000 };
  expect((await linesOf(made))[0]).toMatchObject(booked);
});

test('another business takes away what was written, and what is written then is its own', async () => {
  await begin();
  act(() => businessStore.updateSelectedBusinessId('business-export'));
  await button(/Main cash box$/);
  act(() => container.goBack());
  await waitFor(async () => expect((await field('EXPENSE_TITLE')).value).toBe(''));
  expect((await field('expenseNumber')).value).toBe('EXP205');
  await write('EXPENSE_TITLE', 'Crate');
  await write('description', 'For the ship');
  await press(t('SAVE_N_GO_BACK'));
  await screen.findByText('Crate');
});

test('parts have the VAT that is shown, and the one in the fields counts once it has an amount', async () => {
  backend.failNext({ path: '/accounting/list-vat/:companyId', status: 500, times: 9 });
  await begin();
  await goOn('ExpenseCalculationsScreen');
  expect(await isOff(t('SAVE_N_CONTINUE'))).toBe(true);
  await screen.findByRole('progressbar');
  await screen.findByText(t('VAT_NOT_LOADED'));
  backend.clearFaults();
  await press(t('RETRY'));
  await write('amountTaxInc', '1090');
  await press(startingWith(t('SELECT_VAT_RATE')));
  await userEvent.click(await screen.findByRole('option', { name: '9' }));
  expect(await screen.findByText(/^90 /)).toBeTruthy();

  await userEvent.click(screen.getByRole('switch'));
  const fill = async (title: string, amount: string, rate: string) => {
    await write('title', title);
    await write('amountTaxInc', amount);
    await press(startingWith(t('SELECT_VAT_RATE')));
    await userEvent.click(await screen.findByRole('option', { name: rate }));
  };
  await fill('Bulb', '500', '9');
  await press(t('ADD_ROW'));
  await fill('Shade', '600', '10');
  await press(t('ADD_ROW'));
  for (const amount of ['0', '1.2.3']) {
    await fill('Plug', amount, '10');
    expect(await isOff(t('ADD_ROW'))).toBe(true);
    await press(t('SAVE_N_CONTINUE'));
    await waitFor(async () => expect((await field('amountTaxInc')).getAttribute('aria-invalid')).toBe('true'));
  }
  await write('amountTaxInc', '100');
  await press(t('SAVE_N_GO_BACK'));
  await save();
  const [made] = await act(async () => (await getExpenseList(shop))!.items!);
  expect(made).toMatchObject({ amount: 1200, tax: 104 });
  expect(made.expenseItems).toMatchObject([{ vatAmount: 41 }, { vatAmount: 54 }, { title: 'Plug', vatAmount: 9 }]);
});

test('labels are made and deleted at once, and ticked with the step', async () => {
  const names = async () => act(async () => (await getExpenseLabelList(shop))!.items!.map(({ name }) => name));
  const before = await names();
  await begin();
  await goOn('ExpenseCalculationsScreen');
  await write('amountTaxInc', '5');
  await goOn('ExpenseLabelsScreen');
  expect(await screen.findByRole('checkbox', { checked: true })).toBeTruthy();

  backend.failNext({ path: '/expense-label/create/:companyId', status: 400 });
  await write('CREATE_NEW_LABEL', 'Light');
  await press(t('ADD'));
  await waitFor(() => expect(told()).toBeTruthy());
  expect((await field('CREATE_NEW_LABEL')).value).toBe('Light');
  backend.failNext({ path: '/expense-label/create/:companyId', breaks: 'after' });
  const scrolledTo: (string | null)[] = [];
  Element.prototype.scrollIntoView = function scrollIntoView(this: Element) {
    scrolledTo.push(this.textContent);
  };
  await userEvent.dblClick(await button(t('ADD')));
  await userEvent.click(await screen.findByRole('checkbox', { name: 'Light', checked: false }));
  // It comes last, out of sight if there are many.
  expect(scrolledTo).toEqual(['Light']);
  expect(await names()).toEqual([...before, 'Light']);

  await press(`${t('DELETE_LABEL')} ${before[0]}`);
  await press(t('DELETE'));
  await waitFor(() => expect(screen.queryByRole('checkbox', { name: before[0] })).toBeNull());
  // A typed name counts without pressing "add", and so does what is ticked while its label is made.
  await write('CREATE_NEW_LABEL', 'Glow');
  const other = screen.getByRole('checkbox', { name: before[1], checked: false });
  backend.failNext({ path: '/expense-label/create/:companyId', delayMs: 800 });
  await press(t('SAVE_N_GO_BACK'));
  await userEvent.click(other);
  await save();
  const [made] = await act(async () => (await getExpenseList(shop))!.items!);
  expect(made.labels!.map(({ name }) => name)).toEqual(['Light', before[1], 'Glow']);
});
