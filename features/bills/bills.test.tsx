import { act, screen, waitFor, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { getDeposits } from '@/api/bankDeposits';
import { getCompanyBills } from '@/api/bills';
import { businessStore } from '@/core/stores/business';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { fetchUserBanks } from '@/features/banking/shared/connection/fetchUserBanks';
import { bankSession } from '@/session/bankSession';
import { container, currentRoute, openArea } from '@/testing/openArea';
import { signInAtBank } from '@/testing/passBankLogin';
import { ownersBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';
import type { BillToPay } from '@/session/bankSession';

const backend = ownersBackend();

beforeEach(async () => {
  await signInAtBank();
  await fetchUserBanks();
  businessStore.updateHasFetchedBillsBefore(false);
});

const press = async (name: TextKey | RegExp, role = 'button') =>
  userEvent.click(await screen.findByRole(role, { name: typeof name === 'string' ? t(name) : name }));
const type = async (name: TextKey, text: string) => {
  const input = await screen.findByRole('textbox', { name: new RegExp(t(name)) });
  await userEvent.clear(input);
  await userEvent.type(input, text);
};
const isOff = (name: TextKey) => screen.getByRole('button', { name: t(name) }).getAttribute('aria-disabled') === 'true';
const savedNames = async () => (await getCompanyBills(1))!.data!.map(({ billName }) => billName);
const basket = () => (container.getCurrentRoute()!.params as { bills: BillToPay[] }).bills;
const lastToast = () => toastStore.messages.at(-1)?.message;
const inquiries = () => backend.requests('/ghabzino').length;

test('each bill that is looked up is saved under a name of its own', async () => {
  openArea('BankingStack', { screen: 'BillFormScreen', params: { type: 'MOBILE_PHONE' } });
  await type('mobile', '935111223');
  expect(isOff('INQUIRE')).toBe(true);
  await type('mobile', '۹۳۵۱۱۱۲۲۳۳');
  await press('INQUIRE');
  const sheet = await screen.findByRole('dialog');
  await userEvent.click(within(sheet).getByText(t('cancel')));
  await type('mobile', '0912 123 4567');
  await type('BILL_TITLE', '  خط فروش ');
  backend.failNext({ path: '/neobank/bills', status: 500 });
  await press('INQUIRE');
  await press(new RegExp(t('FINAL_TERM')), 'radio');
  await press('PAY');
  await waitFor(() => expect(currentRoute()).toBe('BillsToPayScreen'));
  expect(basket()).toMatchObject([{ type: 'MOBILE_PHONE', BillID: '0809121234567', Amount: 1_180_000 }]);
  expect(await savedNames()).toContain('قبض موبایل 9351112233');
});

test('a bill that is saved already takes a name that is typed, and no other', async () => {
  openArea('BankingStack', { screen: 'BillFormScreen', params: { type: 'GAS' } });
  await type('BILL_ID', '0223456789012');
  await press('INQUIRE');
  await userEvent.click(within(await screen.findByRole('dialog')).getByText(t('cancel')));
  expect(await savedNames()).toContain('گاز مغازه');
  await type('BILL_TITLE', 'گاز کافه');
  await press('INQUIRE');
  await screen.findByRole('dialog');
  const names = await savedNames();
  expect([names.includes('گاز کافه'), names.length]).toEqual([true, 5]);
});

test('a paid bill is good news, and leaves the form as it is', async () => {
  openArea('BankingStack', { screen: 'BillFormScreen' });
  await type('BILL_ID', '78901234-5678 0');
  expect(isOff('INQUIRE')).toBe(true);
  await type('PAY_ID', '5500456');
  await press('INQUIRE');
  await waitFor(() => expect(lastToast()).toBe(t('BILL_ALREADY_PAID')));
  expect(screen.getByDisplayValue('5500456')).toBeTruthy();

  // The number also outlasts the end of the bank session.
  act(() => businessStore.updateSelectedBankToken(''));
  await press('LOGIN_BANK_AGAIN');
  await act(signInAtBank);
  act(() => container.navigate('BankingStack', { screen: 'BillFormScreen' }));
  expect(await screen.findByDisplayValue('5500456')).toBeTruthy();
});

test('saved bills join the basket once, phone bills by the chosen term', async () => {
  const gas: BillToPay = { type: 'GAS', BillID: '0223456789012', PaymentID: '0410200', Amount: 1_930_000 };
  backend.failNext({ path: '/neobank/bills/list', status: 500 });
  openArea('BankingStack', { screen: 'BillListScreen', params: { bills: [gas] } });
  await press('RETRY');
  const taken = await screen.findByRole('radio', { name: /گاز مغازه/ });
  expect(taken.getAttribute('aria-disabled')).toBe('true');
  await press(/موبایل مریم/, 'radio');
  await press('INQUIRE');
  // Phone bills have other ids for each term.
  const sheet = within(await screen.findByRole('dialog'));
  expect(sheet.queryByText(new RegExp(t('BILL_ID')))).toBeNull();
  await press('ADD_TO_LIST');
  await waitFor(() => expect(currentRoute()).toBe('BillsToPayScreen'));
  expect(basket()).toMatchObject([gas, { BillID: '0709121234567', Amount: 640_000 }]);
});

const openSaved = async (name: string) => {
  openArea('BankingStack', { screen: 'BillDashboardScreen' });
  await userEvent.click(await screen.findByText(name));
};

test('a saved bill is renamed and deleted although the answers get lost', async () => {
  await openSaved('برق مغازه');
  await press('moreActions');
  await press('edit');
  await type('BILL_TITLE', 'برق کافه');
  backend.failNext({ path: '/neobank/bills/:id', breaks: 'after' });
  await press('save');
  await userEvent.click(await screen.findByText('برق کافه'));
  expect(lastToast()).toBe(t('BILL_UPDATED_SUCCESSFULLY'));

  await press('moreActions');
  await press('delete');
  backend.failNext({ path: '/neobank/bills/:id', status: 400, body: { message: 'SERVER_INPUT_WRONG' } });
  await press('delete');
  await waitFor(() => expect(lastToast()).toBe(t('SERVER_INPUT_WRONG')));
  backend.failNext({ path: '/neobank/bills/:id', breaks: 'after' });
  await press('delete');
  await waitFor(() => expect(currentRoute()).toBe('BillDashboardScreen'));
  expect(await savedNames()).not.toContain('برق کافه');
});

test('a saved bill is asked for once, and shows only what the chosen deposit has paid', async () => {
  bankSession.set('selectedAccountDeposits', (await getDeposits(1))!.data!.result!.depositBeans!);
  await openSaved('برق مغازه');
  const before = inquiries();
  await press('HISTORY', 'tab');
  await screen.findByText(t('SELECT_DEPOSIT_TO_VIEW_HISTORY'));
  expect(screen.queryByRole('button', { name: t('PAY') })).toBeNull();

  const choose = async (deposit: string) => {
    await press(new RegExp(t('DEPOSIT_NUMBER')));
    await press(new RegExp(deposit), 'option');
  };
  backend.failNext({ path: '/neobank/bill/statement', delayMs: 500 });
  await choose('110-456-1034567-1');
  await choose('110-455-1034567-1');
  await screen.findByText(t('NO_HISTORY_AVAILABLE'));
  await new Promise((resolve) => setTimeout(resolve, 700));
  expect(screen.queryByText(/2,911,000/)).toBeNull();
  await choose('110-456-1034567-1');
  await screen.findByText(/2,911,000/);

  await press('DETAILS', 'tab');
  await press('PAY');
  await waitFor(() => expect(basket()).toMatchObject([{ type: 'ELECTRICITY', PaymentID: '0300100' }]));
  expect(inquiries()).toBe(before);
});

test('a saved bill without anything to pay says so', async () => {
  await openSaved('برق انبار');
  expect(await screen.findAllByText(t('BILL_ALREADY_PAID'))).toBeTruthy();
  expect(screen.queryByRole('button', { name: t('moreActions') })).toBeNull();
});

test('a saved bill that owes something is not called paid when it has no payment id', async () => {
  const owed = { BillID: '0223456789012', Amount: 1_930_000 };
  backend.failNext({ path: '/ghabzino/:slug', status: 200, body: { success: true, data: { Parameters: owed } } });
  await openSaved('گاز مغازه');
  await screen.findByText(t('SERVER_BILL_NOT_PAYABLE'));
  expect(screen.queryByRole('img', { name: t('PAID') })).toBeNull();
  expect(screen.queryByRole('button', { name: t('PAY') })).toBeNull();
});
