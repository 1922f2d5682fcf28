import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { getAccountBalance } from '@/api/ledger';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { usualFinancialYear } from '@/features/accounting/shared/yearRecords';
import { press } from '@/testing/hand';
import { container, currentRoute, openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';
import { amountText } from '@/ui/amounts/businessCurrency';

const shop = 'business-toranj';
const backend = ownersBackend();

const paths = (start: string) =>
  backend
    .requests()
    .map(({ path }) => path)
    .filter((path) => path.startsWith(start));
const chooseYear = async (title: string) => {
  await press(new RegExp(usualFinancialYear()!.title!));
  await press(new RegExp(title));
};

test('an account kept by records asks for one, and shows what was posted to it in the chosen year', async () => {
  const past = businessStore.financialYears.find(({ _id }) => _id !== usualFinancialYear()?._id)!;
  openArea('BookKeepingStack', { screen: 'AllAccountsScreen' });
  await chooseYear(past.title!);
  await press(/^1102 - /);
  await press(/^حساب جاری/);
  await waitFor(() => expect(currentRoute()).toBe('AccountDetailsScreen'));
  const { slug } = container.getCurrentRoute()!.params as { slug: string };
  expect(slug).toMatch(/^1\/1000\/1100\/1102\/\d+$/);

  const { itemInfo } = await getAccountBalance(shop, past._id, slug).then((reply) => reply!);
  // Shown as the total, and as the only posting.
  await screen.findAllByText(amountText(itemInfo!.totalDebit));
  expect(paths('/gl/account/')[0]).toMatch(`/gl/account/${shop}/${past._id}/${slug}`);
  await press(new RegExp(`^${t('details')}, `));
  await waitFor(() =>
    expect(container.getCurrentRoute()).toMatchObject({
      name: 'VoucherDetailsScreen',
      params: { fyId: past._id, voucherNumber: expect.any(Number) },
    }),
  );
});

test('another account in the search leaves no code of the one before', async () => {
  openArea('BookKeepingStack', { screen: 'GeneralLedgerScreen' });
  await press(t('SEARCH'));
  await press(t('ADVANCED_SEARCH'));
  const choose = async (code: string) => {
    await press(new RegExp(`${t('CHOOSE_ACCOUNT')}| - حساب جاری`));
    await userEvent.type((await screen.findAllByRole('textbox')).at(-1)!, code);
    await press(new RegExp(`^${code} - `));
  };
  await choose('1102');
  await press(/^حساب جاری/);
  await choose('9103');
  await press(t('apply'));
  const account = { generalType: '5', subsidiaryType: '9000', detailedType: '9100', accountSlug: '9103' };
  await waitFor(() => expect(backend.requests().at(-1)?.query).toEqual({ page: '0', pageSize: '10', ...account }));
});

test('the VAT report is of the days shown above it: another year begins with all of its days', async () => {
  openArea('BookKeepingStack', { screen: 'VatReportScreen' });
  await press(t('from'));
  await press(t('apply'));
  const queries = () => backend.requests().flatMap(({ path, query }) => (path.startsWith('/gl/vat') ? [query] : []));
  const today = new Date().setHours(0, 0, 0, 0);
  await waitFor(() => expect(queries()).toEqual([{}, { fromDate: String(today) }]));
  await chooseYear(businessStore.financialYears.find(({ _id }) => _id !== usualFinancialYear()?._id)!.title!);
  await waitFor(() => expect(queries().slice(2)).toEqual([{}]));
});
