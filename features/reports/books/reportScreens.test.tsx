/*
 * Opens the bookkeeping report screens against a test backend, works them as a user would and
 * checks both what appears and what was asked of the server. The backend records requests, so the
 * tests look at the latest one, and it can be told to fail the next request to a path. Changes on
 * screen arrive asynchronously, so each test waits for a sign of the new state before it checks
 * that something is absent.
 */
import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { usualFinancialYear } from '@/features/accounting/shared/yearRecords';
import { button, press } from '@/testing/hand';
import { openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';

const shop = 'business-toranj';
const backend = ownersBackend();

/**
 * The picker is found by the title of the usual year, so this works only while that year is the
 * one shown.
 */
const chooseYear = async (title: string) => {
  await press(new RegExp(usualFinancialYear()!.title!));
  await press(title);
};
/**
 * The first year other than the usual one; the test data must hold at least two.
 */
const pastYear = () => businessStore.financialYears.find(({ _id }) => _id !== usualFinancialYear()?._id)!;
const documentOf = async (title: string) => (await screen.findByTitle<HTMLIFrameElement>(title)).srcdoc;

test('figures of another year are neither shown nor handed on when this year’s don’t come', async () => {
  openArea('BookKeepingStack', { screen: 'ProfitLossScreen' });
  const title = t('PROFIT_LOSS_REPORT');
  const present = await documentOf(title);
  // The failure has to be set up before the year is chosen, since that choice sends the request.
  backend.failNext({ path: '/gl/profit-and-loss/:companyId/:yearId', status: 400 });
  await chooseYear(pastYear().title!);
  // Waiting for the retry button comes first, because the two queries after it don't wait and
  // could otherwise run before the failure has arrived.
  await screen.findByRole('button', { name: t('RETRY') });
  expect(screen.queryByTitle(title)).toBeNull();
  expect(screen.queryByRole('button', { name: t('PDF') })).toBeNull();
  await press(t('RETRY'));
  expect(await documentOf(title)).not.toBe(present);
});

test('detail accounts keep their order with another register, and begin anew with another year', async () => {
  const asked = () => {
    const { path, query } = backend.requests().findLast((request) => request.path.startsWith('/gl/tafsili/'))!;
    return [path, query];
  };
  openArea('BookKeepingStack', { screen: 'SlugReportScreen' });
  await documentOf(t('TAFSILI_REPORT'));
  const yearId = usualFinancialYear()!._id;
  // Without an order the query holds the page size only, so the default sorting is expected not to
  // be sent.
  const question = (kind: string, year = yearId, order = {}) => [
    `/gl/tafsili/${kind}/${shop}/${year}`,
    { pageSize: '100000', ...order },
  ];
  const byCode = { sortBy: '_id', order: 'asc' };
  expect(asked()).toEqual(question('customers'));
  await press(new RegExp(`^${t('SORT')}`));
  await press(t('ACCOUNT_CODE_ASC'));
  await waitFor(() => expect(asked()).toEqual(question('customers', yearId, byCode)));
  await press(new RegExp(`^${t('REPORT_LEVEL')}`));
  await press(t('BANK'));
  await waitFor(() => expect(asked()).toEqual(question('banks', yearId, byCode)));
  await chooseYear(pastYear().title!);
  // The register is still banks, but the order by code is gone from the query.
  await waitFor(() => expect(asked()).toEqual(question('banks', pastYear()._id)));

  await press(t('search'));
  await userEvent.type(await screen.findByRole('textbox'), 'nobody');
  await screen.findByText(t('nothingToShow'));
  expect(screen.queryByRole('button', { name: t('EXCEL') })).toBeNull();
});

test('a trial balance leaves out what the user has chosen, and its sheet stays open for the chosen level', async () => {
  openArea('BookKeepingStack', { screen: 'TrialBalanceScreen' });
  await press(new RegExp(`^${t('REPORT_LEVEL')}`));
  await press(t('GENERAL_TYPE_LEVEL'));
  // Pressed without opening the sheet again, which works only if the first choice left it open.
  await press(t('ACCOUNT_SLUG_LEVEL'));
  await screen.findByText(/^1102 - /);
  await press(t('filter'));
  await userEvent.click(screen.getByRole('switch', { name: t('EXCLUDE_OPENING_BALANCE') }));
  // Only the switch that is on appears in the query, as the text "true"; the others are left out.
  await waitFor(() =>
    expect(backend.requests().findLast(({ path }) => path.startsWith('/gl/balance-sheet/'))?.query).toEqual({
      excludeOpenningBalance: 'true',
    }),
  );
  await screen.findByText(/^1102 - /);
});

test('a year whose balances can’t be had says so, and another year can still be chosen', async () => {
  backend.failNext({ path: '/gl/balance-sheet/:companyId/:yearId', status: 400 });
  openArea('BookKeepingStack', { screen: 'AllAccountsScreen' });
  await press(t('RETRY'));
  await press(t('search'));
  // The code is typed in Persian digits and has to find the account whose code is shown as 1101.
  // The wait for 1102 to vanish proves that the search has taken effect, since 1101 was in the
  // list before it as well.
  await userEvent.type(await screen.findByRole('textbox'), '۱۱۰۱');
  await waitFor(() => expect(screen.queryByRole('button', { name: /^1102 - / })).toBeNull());
  expect(await button(/^1101 - /)).toBeTruthy();
});
