import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { getPeopleCashFlowBalance } from '@/api/balances';
import { filterSortCustomer } from '@/api/customers';
import { getDebitorsPaginated } from '@/api/payments';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { usualFinancialYear } from '@/features/accounting/shared/yearRecords';
import { button, press } from '@/testing/hand';
import { container, currentRoute, openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';

const shop = 'business-toranj';
const backend = ownersBackend();

const retry = () => screen.findAllByRole('button', { name: t('RETRY') });
const asked = (part: string) =>
  backend
    .requests()
    .filter(({ path }) => path.includes(part))
    .map(({ query }) => query);

/** Somebody on three accounts, one of them with three pages, and the year before the current one. */
async function partner() {
  const [clientData] = (await filterSortCustomer(shop, 0, '&fullName=امیرحسین'))!.data!;
  const year = businessStore.financialYears.at(-2)!;
  const accounts = (await getPeopleCashFlowBalance(shop, year._id, clientData.accCode!))!.itemInfo!;
  return { clientData, year, accounts };
}

test('a category without people leaves the way back to the others', async () => {
  openArea('BookKeepingStack', { screen: 'PeopleAccountFlowList' });
  const everybody = (await filterSortCustomer(shop, 0, ''))!.data!;
  const [{ customerDisplayName: name }] = everybody;
  await button(new RegExp(name));
  await userEvent.click(screen.getByRole('tab', { name: t('INVESTOR') }));
  await screen.findByText(t('NO_PEOPLE_ADDED'));

  // The search is limited to the category, and both are sent in one request.
  await press(t('SEARCH'));
  await userEvent.type(await screen.findByRole('textbox', { name: t('name') }), 'xyz');
  await press(t('apply'));
  await screen.findByText(`${t('fullName')}: xyz`);
  expect(asked('/customers').at(-1)).toMatchObject({ customerCategory: 'INVESTOR', fullName: 'xyz' });
  await press(t('REMOVE_ALL_FILTERS'));
  await button(new RegExp(name));
  expect(screen.getByRole('tab', { selected: true }).textContent).toBe(t('ALL'));
});

test('a person’s balances of one year never stand under another', async () => {
  const { clientData, year, accounts } = await partner();
  const { itemInfo: current } = (await getPeopleCashFlowBalance(shop, usualFinancialYear()!._id, clientData.accCode!))!;
  openArea('BookKeepingStack', { screen: 'PeopleAccountFlowSlugList', params: { clientData } });
  const cards = () => screen.queryAllByRole('button', { name: new RegExp(t('CREDIT_FLOW')) });
  const flows = () =>
    cards().map(({ textContent }) =>
      textContent
        ?.match(/[\d,]+/g)
        ?.slice(0, 2)
        .join(),
    );
  const flowsOf = (balances: typeof accounts) =>
    balances.map(({ totalCredit, totalDebit }) =>
      [totalCredit, totalDebit].map((one) => one.toLocaleString('en')).join(),
    );
  expect(flowsOf(current!)).not.toEqual(flowsOf(accounts));
  await waitFor(() => expect(flows()).toEqual(flowsOf(current!)));
  backend.failNext({
    path: '/gl/customer/customer-cash-flow-balance/:companyId/:yearId/:accCode',
    status: 400,
  });
  await press(new RegExp(usualFinancialYear()!.title!));
  await press(year.title!);
  const [again] = await retry();
  expect(cards()).toHaveLength(0);
  await userEvent.click(again);
  await waitFor(() => expect(flows()).toEqual(flowsOf(accounts)));
});

test('postings are sorted within the days that are shown, and lead to their vouchers', async () => {
  const { clientData, year, accounts } = await partner();
  const range = { createDateFrom: year.fromDate!, createDateTo: year.toDate! };
  const params = { clientData, balanceData: accounts[0], title: 'account', fyId: year._id, ...range };
  openArea('BookKeepingStack', { screen: 'PeopleAccountFlowDetails', params });
  await press(t('REORDER_VOUCHERS'));
  await press(new RegExp(`^${t('sortBy')}`));
  await userEvent.click(await screen.findByRole('option', { name: t('VOUCHER_NUMBER') }));
  await press(t('apply'));
  await screen.findByText(`${t('sortBy')}: ${t('VOUCHER_NUMBER')}`);
  const days = { createDateFrom: String(range.createDateFrom), createDateTo: String(range.createDateTo) };
  expect(asked('cash-flow-history').at(-1)).toEqual({ page: '0', pageSize: '10', ...days, sortBy: 'voucherNumber' });
  await press(t('REMOVE_ALL_FILTERS'));
  await waitFor(() => expect(asked('cash-flow-history').at(-1)).toEqual({ page: '0', pageSize: '10', ...days }));

  await userEvent.click((await screen.findAllByRole('button', { name: new RegExp(`^${t('details')}`) }))[0]);
  await waitFor(() => expect(currentRoute()).toBe('VoucherDetailsScreen'));
});

test('a debtor’s page tells what is owed in the usual year, and hands it on to the receipt', async () => {
  const usual = usualFinancialYear()!;
  const [customerData] = (await getDebitorsPaginated(shop, usual._id))!.itemInfo!.items;
  // The selected year isn't the usual one.
  businessStore.updateFinancialYears(businessStore.financialYears.toReversed());
  businessStore.updateSelectedFYId(businessStore.financialYears.at(-1)!._id);
  backend.failNext({ path: '/gl/customer/credit/:companyId/:yearId/:accCode', status: 400 });
  openArea('BookKeepingStack', { screen: 'DebitorCreditorDetailsScreen', params: { customerData } });
  const [again] = await retry();
  // A balance that couldn't be loaded doesn't show as 0.
  expect(screen.getAllByText('–')).toHaveLength(2);
  await userEvent.click(again);
  const balance = await screen.findByText(`${t('REMAINING')} (ریال)`);
  await waitFor(() =>
    expect(balance.parentElement!.textContent).toContain(customerData.currentBalance.toLocaleString('en')),
  );
  await press(t('WEB_REGISTER_MONEY_RECEIPT'));
  await waitFor(() => expect(currentRoute()).toBe('AllocatedReceiptStep01'));
  expect(container.getCurrentRoute()!.params).toMatchObject({
    customerData: { customerId: customerData.customerId },
    counterpartyLedgerBalance: customerData.currentBalance,
  });

  // Coming back loads the balance and the vouchers anew.
  backend.clearRequests();
  act(() => container.goBack());
  await waitFor(() => expect(asked('/voucher/list')).toHaveLength(1));
  await waitFor(() => expect(asked('/gl/customer/debit')).toHaveLength(1));

  // Without the right to enter payments the button is gone.
  await button(t('WEB_REGISTER_MONEY_RECEIPT'));
  act(() => businessStore.updateRolesList({ ...businessStore.rolesList, MANAGER: ['GET_ALL_INVOICE'] }));
  expect(screen.queryByRole('button', { name: t('WEB_REGISTER_MONEY_RECEIPT') })).toBeNull();
});
