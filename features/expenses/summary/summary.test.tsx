/*
 * Drives the expense and income wizards through their screens against a simulated backend, then
 * checks the route reached and what the backend has stored. Most tests open an area with start
 * params, fill in the title step, return to the summary and save. Saving is possible only once the
 * accounts are known, so the tests wait for the button to come on before they press it. Faults and
 * delays are queued on the shared `backend` before the request that they should hit.
 */
import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { createAccountSlugFourthLevel, deleteCoAItem, updateDefaultAccountMappings } from '@/api/chartOfAccounts';
import { getExpenseList, getIncomeList, type Expense } from '@/api/expenses';
import { getBankList } from '@/api/registers';
import { getVoucherByVoucherId } from '@/api/vouchers';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { createInitialExpense } from '@/features/expenses/entry/createInitialExpense';
import { button, press } from '@/testing/hand';
import { container, currentRoute, openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';
import { rialText } from '@/ui/amounts/RialAmountText';

const shop = 'business-toranj';
const backend = ownersBackend();

/**
 * Replaces the text of a field, found by how its label begins, so a mark after the label doesn't
 * matter. Where several fields match, the last one is taken.
 */
const write = async (label: string, text: string) => {
  const field = (await screen.findAllByRole('textbox', { name: new RegExp(`^${t(label)}`) })).at(-1)!;
  await userEvent.clear(field);
  await userEvent.type(field, text);
};
const isOff = async (name: string) => (await button(name)).getAttribute('aria-disabled') === 'true';
/**
 * The first item of the list, which the tests take for the latest entry. Pass `getIncomeList` for
 * incomes.
 */
const newest = (getList = getExpenseList) => act(async () => (await getList(shop))!.items![0]);
/**
 * Reads the booked lines from the entry's voucher, so the entry must have a `voucherId` in the
 * selected year.
 */
const linesOf = ({ voucherId }: Expense) =>
  act(async () => (await getVoucherByVoucherId(shop, businessStore.selectedFYId, voucherId!))!.itemInfo!.voucherItems);

test('money of a bank statement or of a payment link is booked on its bank account, once', async () => {
  // The first bank is left out, so that a match can't come from simply taking the first one.
  const [, second, third] = (await getBankList(shop))!.itemInfo!;
  // Nothing can be saved before its accounts are known.
  backend.failNext({ path: '/coa/default-expense-to/:companyId/:yearId', delayMs: 1500 });
  openArea('AddExpenseStack', {
    screen: 'AddExpenseScreen',
    params: {
      shouldNavigate: true,
      isFromBank: true,
      depositData: { depositNumber: '110-455-1034567-1' },
      statementData: { transferAmount: -1234.56, description: 'Card payment' },
    },
  });
  await write('EXPENSE_TITLE', 'Tea');
  await press(t('SAVE_N_GO_BACK'));
  // Save comes on only when the delayed default account has arrived.
  await waitFor(async () => expect(await isOff(t('SAVE_N_EXIT'))).toBe(false));
  // The answer gets lost, and the user presses twice.
  backend.failNext({ path: '/expense/create/:companyId', breaks: 'after', delayMs: 100 });
  await userEvent.dblClick(await button(t('SAVE_N_EXIT')));
  await waitFor(() => expect(currentRoute()).toBe('ExpensesScreen'));
  // Two presses and a lost answer must still make a single request, or the expense would be booked
  // twice.
  expect(backend.requests(`/expense/create/${shop}`)).toHaveLength(1);
  const tea = await newest();
  // The statement's -1234.56 loses its sign and is rounded to 1235.
  expect(tea).toMatchObject({ name: 'Tea', description: 'Card payment', amount: 1235, expenseNumber: 'EXP215' });
  // Money went out, so the bank account is credited and the expense account debited with the same
  // amount.
  expect(await linesOf(tea)).toMatchObject([
    { accountSlug2: String(second.accCode), creditAmount: 1235 },
    { accountSlug: '9101', debitAmount: 1235 },
  ]);

  const transactionData = { amount: 500, title: 'Ticket', requiredData: [{ title: 'Size', value: 'L' }] };
  // Enters an income from the payment link and stops at the summary. Without an IBAN no bank
  // account can be found for it.
  const paidInto = async (settlementIBAN?: string) => {
    openArea('AddIncomeStack', {
      screen: 'AddIncomeScreen',
      params: { shouldNavigate: true, isFromPeloraPay: true, transactionData, settlementIBAN },
    });
    await write('INCOME_TITLE', 'Concert');
    await press(t('SAVE_N_GO_BACK'));
  };
  // An account that the books don't have waits for a choice.
  await paidInto();
  await press(new RegExp(`^${t('BOOKKEEPING_ACCOUNTS')}`));
  await screen.findByText(t('CHOOSE_INCOME_TO'));
  await paidInto('IR560970000011045610345671');
  await waitFor(async () => expect(await isOff(t('SAVE_N_EXIT'))).toBe(false));
  await press(t('SAVE_N_EXIT'));
  await waitFor(() => expect(currentRoute()).toBe('IncomeScreen'));
  const concert = await newest(getIncomeList);
  // The link's title comes first, then each answer of the payer on a line of its own.
  expect(concert).toMatchObject({ name: 'Concert', description: 'Ticket\nSize : L', amount: 500 });
  // The second line is the debit side, which for an income is the bank account that got the money.
  expect((await linesOf(concert))[1]).toMatchObject({ accountSlug2: String(third.accCode), debitAmount: 500 });
});

test('a new one with nothing entered closes to where it was opened, by “cancel” and by a step back', async () => {
  // Starts from the list, so that there is a screen to return to.
  openArea('AddIncomeStack', { screen: 'IncomeScreen' });
  // The wizard goes on to its first step at once, so the title field shows that it is open.
  const begin = async () => {
    await press(t('CREATE_INCOME'));
    await screen.findAllByRole('textbox', { name: new RegExp(`^${t('INCOME_TITLE')}`) });
  };
  await begin();
  await press(t('cancel'));
  await waitFor(() => expect(currentRoute()).toBe('IncomeScreen'));
  await begin();
  // A step back from the untouched first step must pass over the summary too, and end at the list.
  act(() => container.goBack());
  await waitFor(() => expect(currentRoute()).toBe('IncomeScreen'));

  // One text is enough, and what was entered isn't dropped without a question.
  await begin();
  await write('INCOME_TITLE', 'Tips');
  await press(t('SAVE_N_GO_BACK'));
  await waitFor(() => expect(currentRoute()).toBe('AddIncomeScreen'));
  await press(t('cancel'));
  await screen.findByText(t('INCOME_CREATE_CANCEL'));
});

test('an income of money that is in the books is saved after a question, which leads to what is there', async () => {
  // All three entries carry this same id and amount, which makes the second and third repeat the
  // first.
  const transactionData = { id: 'payment', amount: 500, title: 'Ticket' };
  // Just the last 14 digits of the IBAN used in the first test. They are enough to find the
  // account, as `enter` waits for Save to come on.
  const params = { shouldNavigate: true, isFromPeloraPay: true, transactionData, settlementIBAN: '11045610345671' };
  const enter = async (name: string) => {
    openArea('AddIncomeStack', { screen: 'AddIncomeScreen', params });
    await write('INCOME_TITLE', name);
    await press(t('SAVE_N_GO_BACK'));
    await waitFor(async () => expect(await isOff(t('SAVE_N_EXIT'))).toBe(false));
    await press(t('SAVE_N_EXIT'));
  };
  await enter('First');
  await waitFor(() => expect(currentRoute()).toBe('IncomeScreen'));
  await enter('Second');
  // Confirms the question, so “Second” is saved although the money is in the books.
  await press(t('ENTER_ONCE_MORE'));
  await waitFor(() => expect(currentRoute()).toBe('IncomeScreen'));

  await enter('Third');
  // Follows the question's first link instead of confirming, which opens the income saved first.
  await userEvent.click((await screen.findAllByRole('link', { name: new RegExp(t('INCOME_DETAILS')) }))[0]);
  await waitFor(() => expect(currentRoute()).toBe('IncomeDetailsScreen'));
  await screen.findByText('First');
  // “Third” was never confirmed, so “Second” is still the latest.
  expect(await newest(getIncomeList)).toMatchObject({ name: 'Second' });
});

test('rials aren’t taken for an amount of books in another currency', () => {
  const transactionData = { amount: 500_000, title: 'Ticket' };
  const start = { isFromPeloraPay: true, transactionData };
  const settings = businessStore.selectedBusinessSettings;
  businessStore.updateSelectedBusinessSettings({ ...settings, currencyCode: 'EUR' });
  // The amount stays unset, and the rials are only told in the description.
  expect(createInitialExpense(start)).toEqual({ start, description: `Ticket\n${rialText(500_000)}` });
  // The store is shared, so the settings are put back. The same start now fills in the amount, as
  // a text.
  businessStore.updateSelectedBusinessSettings(settings);
  expect(createInitialExpense(start)).toEqual({ start, amount: '500000', description: 'Ticket' });
});

test('an edit needs its voucher, and leaves nothing behind in the next entry', async () => {
  const expenseData = await newest();
  const voucher = '/voucher/get/:companyId/:yearId/:voucherId';
  // Set to fail several times, so that the error is shown. `clearFaults` drops what is left of it
  // before the retry.
  backend.failNext({ path: voucher, status: 500, times: 4 });
  openArea('AddExpenseStack', { screen: 'ExpenseDetailsScreen', params: { expenseData } });
  await press(t('edit'));
  await screen.findByText(t('EXPENSE_VOUCHER_NOT_LOADED'));
  expect(currentRoute()).toBe('ExpenseDetailsScreen');
  backend.clearFaults();
  await press(t('RETRY'));
  await waitFor(() => expect(currentRoute()).toBe('EditExpenseScreen'));

  await press(new RegExp(`^${t('BASIC_INFO')}`));
  await write('EXPENSE_TITLE', 'Changed');
  await press(t('SAVE_N_GO_BACK'));
  await screen.findByText('Changed');
  act(() => container.goBack());
  await press(t('LEAVE'));
  // Navigates within the running container instead of opening a new area, so anything left over
  // from the edit would show up here.
  act(() => container.navigate('AddExpenseStack', { screen: 'AddExpenseScreen' }));
  // Waits for the new entry's number first, as the check for “Changed” would also pass on a screen
  // that is still empty.
  await screen.findByText('EXP215');
  expect(screen.queryByText('Changed')).toBeNull();
  // The edit was left without saving, so the stored expense is the same as before.
  expect(await newest()).toEqual(expenseData);
});

test('a copy waits for the accounts of its original, and keeps them', async () => {
  const [rent] = await act(async () => (await getExpenseList(shop, 0, '&name=اجاره مغازه'))!.items!);
  backend.failNext({ path: '/voucher/get/:companyId/:yearId/:voucherId', delayMs: 500 });
  openArea('AddExpenseStack', { screen: 'ExpenseDetailsScreen', params: { expenseData: rent } });
  await press(t('duplicate'));
  // The voucher is delayed by 500 ms, and Save must stay off until its accounts are there.
  await waitFor(async () => expect(await isOff(t('SAVE_N_EXIT'))).toBe(false));
  await press(t('SAVE_N_EXIT'));
  await waitFor(() => expect(currentRoute()).toBe('ExpensesScreen'));
  const accountsOf = async (expense: Expense) => (await linesOf(expense)).map(({ accountSlug }) => accountSlug);
  const copy = await newest();
  expect(copy._id).not.toBe(rent._id);
  expect(await accountsOf(copy)).toEqual(await accountsOf(rent));
});

test('a default account that was deleted leaves only its own side to be chosen', async () => {
  const { selectedFYId: year } = businessStore;
  const path = { generalType: '5', subsidiaryType: '9000', detailedType: '9100', accountSlug: '9120' };
  // The order matters: the account must exist to become the default, and is deleted last, so that
  // the mapping points to nothing.
  await act(async () => {
    await createAccountSlugFourthLevel(shop, year, '5/9000/9100', 'Leaflets', 'DEBIT', 'ACCOUNT', '9120');
    await updateDefaultAccountMappings(shop, year, { DEFAULT_EXPENSE_TO: path });
    await deleteCoAItem(shop, year, '5', '9000', '9100', '9120');
  });
  openArea('AddExpenseStack', { screen: 'AddExpenseScreen', params: { shouldNavigate: true } });
  await write('EXPENSE_TITLE', 'Tea');
  await press(t('SAVE_N_GO_BACK'));
  // One missing side is enough for the summary to mark the row as required.
  await press(new RegExp(`^${t('BOOKKEEPING_ACCOUNTS')} \\(${t('REQUIRED')}\\)`));
  // The other side keeps its default account, and only the expense side asks for a choice.
  await button(/3000000 - /);
  await button(t('CHOOSE_EXPENSE_TO'));
  // The last “required” mark on the screen must belong to the expense side.
  expect(screen.getAllByText(new RegExp(`\\(${t('REQUIRED')}\\)$`)).at(-1)!.textContent).toMatch(t('EXPENSE_TO'));
});

test('nothing is saved without accounts because they could not be loaded', async () => {
  backend.failNext({ path: '/coa/default-expense-to/:companyId/:yearId', status: 500, times: 9 });
  openArea('AddExpenseStack', { screen: 'AddExpenseScreen', params: { shouldNavigate: true } });
  await write('EXPENSE_TITLE', 'Tea');
  await write('description', 'For guests');
  // Pressed twice to go from the basic info past the accounts to the calculations, so missing
  // accounts don't block the steps between.
  await press(t('SAVE_N_CONTINUE'));
  await press(t('SAVE_N_CONTINUE'));
  await write('amountTaxInc', '500');
  await press(t('SAVE_N_GO_BACK'));
  await screen.findByText(t('RETRY'));
  // Title and amount are filled in, so only the missing accounts can hold Save back.
  expect(await isOff(t('SAVE_N_EXIT'))).toBe(true);
  backend.clearFaults();
  await press(t('RETRY'));
  await waitFor(async () => expect(await isOff(t('SAVE_N_EXIT'))).toBe(false));
  await press(t('SAVE_N_EXIT'));
  await waitFor(() => expect(currentRoute()).toBe('ExpensesScreen'));
  expect((await linesOf(await newest()))[1]).toMatchObject({ accountSlug: '9101', debitAmount: 500 });
});
