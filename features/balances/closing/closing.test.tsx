import { cleanup, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { financialYearLine } from '@/features/accounting/shared/financialYears';
import { jalaliYear } from '@/local-backend/sample/jalaliYear';
import { openArea } from '@/testing/openArea';
import { signIn, testBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';

const shop = 'business-toranj';

const backend = testBackend();
beforeAll(async () => {
  await signIn('maryam@pelora.example', shop);
  backend.clearRequests();
});

const press = async (name: string | RegExp) =>
  userEvent.click((await screen.findAllByRole('button', { name })).at(-1)!);
const told = () => toastStore.messages.at(-1)?.message;

test('whoever closes a year that is over, but in which the business works, hears that nothing can be sold then', async () => {
  const years = businessStore.financialYears;
  businessStore.updateFinancialYears(years.map((year) => ({ ...year, toDate: Date.now() - 86_400_000 })));
  openArea('BookKeepingStack', { screen: 'ClosingBalanceScreen' });
  await press(new RegExp(t('CLOSE_TEMPORARY_ACCOUNTS')));
  const warning = `${t('YEAR_IS_WORKED_IN')} ${t('YEAR_WILL_TAKE_NO_RESULT')}`;
  expect(await screen.findByText(warning, { exact: false })).toBeTruthy();
  cleanup();
  businessStore.updateFinancialYears(years);
});

test('a year is closed step by step, each sent once, and never by a state that nobody knows', async () => {
  const years = businessStore.financialYears;
  const open = years.find(({ title }) => title === jalaliYear(1).title)!;
  const steps = ['temporary-accounts', 'balance-sheet'].map((step) => `/voucher/closing-${step}/${shop}/${open._id}`);
  openArea('BookKeepingStack', { screen: 'ClosingBalanceScreen' });
  await press(new RegExp(t('CLOSE_TEMPORARY_ACCOUNTS')));
  await screen.findByText(new RegExp(t('YEAR_STILL_RUNS')));
  await press(t('OK'));
  await waitFor(() => expect(told()).toBe(t('SERVER_CLOSE_EARLIER_YEAR_FIRST')));
  await press(t('cancel'));
  await press(financialYearLine(years.find((year) => year.default)));
  backend.failNext({ path: '/voucher/get_closing/:companyId/:yearId', status: 500, times: 2 });
  await press(open.title!);
  await screen.findByText(t('RETRY'));
  expect(screen.queryByText(t('NOT_DONE'))).toBeNull();
  await press(t('RETRY'));

  await press(new RegExp(t('CLOSE_BALANCE_SHEET')));
  await press(t('OK'));
  await waitFor(() => expect(told()).toBe(t('SERVER_CLOSE_TEMPORARY_FIRST')));
  screen.getByText(t('CLOSING_BALANCE_CONFIRM'));
  await press(t('cancel'));

  await press(new RegExp(t('CLOSE_TEMPORARY_ACCOUNTS')));
  expect(screen.getAllByText(financialYearLine(open))).toHaveLength(2);
  backend.failNext({ path: steps[0], breaks: 'after' });
  await userEvent.dblClick(await screen.findByRole('button', { name: t('OK') }));
  await waitFor(() => expect(told()).toBe(t('SUCCESSFUL')));
  await screen.findByText(t('HAS_CLOSED_TEMPORARY_ACCOUNTS'));
  expect(screen.queryByText(t('CLOSING_TEMPORARY_CONFIRM'))).toBeNull();

  await press(new RegExp(t('CLOSE_BALANCE_SHEET')));
  await press(t('OK'));
  await userEvent.click(await screen.findByRole('tab', { name: t('TEMPORARY_ACCOUNTS') }));
  await screen.findAllByText(new RegExp(`^#\\d+ - ${t('CLOSING_TEMPORARY_ACCOUNTS')}`));
  expect(steps.map((path) => backend.requests(path).length)).toEqual([1, 2]);
}, 30_000);
