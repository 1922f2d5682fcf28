import { asSent } from '@/local-backend/server/input';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { getCustomerTotalTransactions } from '@/api/customers';
import { getInvoiceById } from '@/api/invoices';
import * as api from '@/api/payments';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { defaultYearOf } from '@/local-backend/books/charts';
import { postVoucher, roleLine } from '@/local-backend/books/vouchers';
import { customers } from '@/local-backend/customers/customers';
import { enterInvoice } from '@/local-backend/documents/invoices';
import { items } from '@/local-backend/items';
import { businesses, rowsOf } from '@/local-backend/server/businesses';
import { transaction } from '@/local-backend/server/records';
import { button, press } from '@/testing/hand';
import { container, currentRoute, openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';
import { allocationVariants } from './variants';

const shop = 'business-toranj';
const sending = `/payment/create-allocated-receipt/${shop}`;

const backend = ownersBackend();

const personOf = (name: string) =>
  rowsOf({ _id: shop }, customers).find(({ customerDisplayName }) => customerDisplayName === name)!;
/** Owes three invoices of 100, and nothing else. */
const debtor = () => personOf('زهرا ملکی');
const sell = (customerId: string, unitPrice: number, daysAgo = 0) => {
  const business = businesses.get(shop)!;
  const nothing = { discountFlat: 0, discountRate: 0 };
  const cup = rowsOf(business, items).find(({ name }) => name === 'فنجان سرامیکی')!;
  const { _id } = enterInvoice(
    business,
    business.creatorUserId,
    asSent({
      ...nothing,
      customerId,
      items: [{ ...nothing, _id: cup._id, variantId: null, quantity: 1, unitPrice }],
      createDate: Date.now() - daysAgo * 86_400_000,
      termsAndConditions: '',
      shippingAmount: 0,
    }),
  );
  return _id;
};
const sellThree = () => transaction(() => [3, 2, 1].map((daysAgo) => sell(debtor()._id, 100, daysAgo)));
const dues = (ids: string[]) =>
  Promise.all(ids.map(async (id) => Number((await getInvoiceById(shop, id))!.data!.amountDue)));
const owed = async () => {
  const { itemInfo } = (await api.getDebitorsPaginated(shop, businessStore.selectedFYId))!;
  return itemInfo!.items.find(({ customerId }) => customerId === debtor()._id)?.currentBalance ?? 0;
};
/** Somebody else enters money from the debtor. */
const receive = async (totalAmount: number, allocations: api.AllocatedReceipt['allocations']) => {
  const { items: options } = (await api.getPaymentAccounts(shop, 'receipt'))!;
  await api.createAllocatedReceipt(shop, {
    ...{ customerId: debtor()._id, totalAmount, allocations, paymentAccount: options!.default! },
    ...{ date: Date.now(), method: 'CASH', currency: 'IRR' },
  });
};

const isOff = async (name: string) => (await button(name)).getAttribute('aria-disabled') === 'true';
const told = () => toastStore.messages.at(-1)?.message;
/** Goes to the second step with a sum from the debtor. */
const begin = async (total: string) => {
  openArea('AllocatedReceiptScreen', { customerData: { ...debtor(), customerId: debtor()._id } });
  await button(/3000000 - /);
  const field = await screen.findByRole('textbox', { name: new RegExp(`^${t('WEB_TOTAL_RECEIPT_AMOUNT')}`) });
  fireEvent.change(field, { target: { value: total } });
  await press(t('NEXT'));
};

test('250 from a debtor with three invoices of 100 is taken once, though the answer is lost, and given back whole', async () => {
  const ids = sellThree();
  await begin('250');
  await press(t('WEB_APPLY_FIFO_ALLOCATION'));
  await press(t('NEXT'));
  backend.failNext({ path: '/payment/create-allocated-receipt/:companyId', breaks: 'after' });
  await userEvent.dblClick(await button(t('OK')));
  await waitFor(() => expect(currentRoute()).toBe('Tabs'));
  expect(told()).toBe(t('WEB_THE_PAYMENT_WAS_SUCCESSFULLY_REGISTERED'));
  expect(backend.requests(sending)).toHaveLength(1);
  expect(await dues(ids)).toEqual([0, 0, 50]);
  expect(await owed()).toBe(50);

  const { items: groups } = (await api.getAllocatedReceiptGroups(shop))!;
  expect(groups![0]).toMatchObject({
    customerDisplayName: debtor().customerDisplayName,
    totalAmount: 250,
    method: 'CASH',
    lineCount: 3,
  });
  // Deleting one of its payments deletes them all.
  const [payment] = (await api.getPaymentByInvoiceId(shop, ids[1]))!.items!;
  expect(payment).toMatchObject({ amount: 100, allocationGroupLineCount: 3, voucherId: groups![0].voucherId });
  await api.deletePayment(shop, payment._id);
  expect(await dues(ids)).toEqual([100, 100, 100]);
  expect(await owed()).toBe(300);
});

test('an invoice is paid when no more of it is left than its business shows', async () => {
  const id = transaction(() => sell(debtor()._id, 1000.4));
  await begin('1000');
  await press(t('WEB_APPLY_FIFO_ALLOCATION'));
  await press(t('NEXT'));
  await press(t('OK'));
  await waitFor(() => expect(currentRoute()).toBe('Tabs'));
  expect((await getInvoiceById(shop, id))!.data).toMatchObject({ payments: 1000, state: 'PAID' });
});

test('invoices that can’t be read are not taken for none, and the wizard isn’t left by mistake', async () => {
  sellThree();
  backend.failNext({ path: '/invoice/:companyId', status: 500, times: 2 });
  openArea('AllocatedReceiptScreen', { customerData: { ...debtor(), customerId: debtor()._id } });
  await press(t('RETRY'));
  await screen.findByText(t('FULL_AMOUNT'));
  await begin('250');
  await button(t('WEB_APPLY_FIFO_ALLOCATION'));
  await press(t('PREV'));
  backend.failNext({ path: '/invoice/:companyId', status: 500, times: 2 });
  await press(t('NEXT'));
  await button(t('RETRY'));
  expect(await isOff(t('NEXT'))).toBe(true);
  expect(screen.queryByText(t('WEB_ALLOCATED_NO_OPEN_INVOICES_HINT'))).toBeNull();
  await press(t('RETRY'));
  await waitFor(async () => expect(await isOff(t('NEXT'))).toBe(false));

  // Going back one step asks nothing, and neither does "Cancel". Leaving in another way asks.
  await press(t('PREV'));
  act(() => container.goBack());
  await press(t('KEEP_EDITING'));
  await press(t('NEXT'));
  await press(t('cancel'));
  await waitFor(() => expect(currentRoute()).toBe('Tabs'));
});

test('a debtor far down the list is found by name, with one question', async () => {
  const [sample] = rowsOf({ _id: shop }, customers);
  sellThree();
  const business = businesses.get(shop)!;
  const { _id: yearId } = defaultYearOf(business);
  transaction(() => {
    // The person owes another 300 without an invoice.
    postVoucher(business, {
      createDate: Date.now(),
      voucherItems: [
        roleLine(shop, yearId, 'INVOICE_ACCOUNTS_RECEIVABLE', 'DEBIT', 300, debtor().accCode),
        roleLine(shop, yearId, 'PAYMENT_CASH_MAIN', 'CREDIT', 300),
      ],
    });
    for (let number = 1; number <= 25; number += 1) {
      const { _id: customerId } = customers.put({
        ...sample,
        _id: `debtor-${number}`,
        accCode: 90_000 + number,
        customerDisplayName: `Debtor ${number}`,
      });
      sell(customerId, 1000 + number);
    }
  });
  openArea('AllocatedReceiptScreen', {});
  await press(t('SELECT_CUSTOMER'));
  await button(/^Debtor 25/);
  backend.clearRequests();
  await search('ملکي');
  await press(new RegExp(`^${debtor().customerDisplayName}`));
  expect(backend.requests(`/gl/customer/customer-accounts-receivable/${shop}/${yearId}`)).toHaveLength(1);
  // The card shows the sum of the invoices too, which is what can be filled in.
  const card = new RegExp(`^${debtor().customerDisplayName}.*600.*${t('WEB_INVOICE_ALLOCATION')}:300`);
  expect(await button(card)).toBeTruthy();
  await press(t('FULL_AMOUNT'));
  expect(screen.getByRole('textbox', { name: new RegExp(`^${t('WEB_TOTAL_RECEIPT_AMOUNT')}`) })).toHaveProperty(
    'value',
    '300',
  );
});

const search = async (text: string) =>
  fireEvent.change(await screen.findByRole('textbox', { name: t('search') }), { target: { value: text } });

test.each([
  ['receivable', 'OWES_NOTHING', 'ADVANCE_PAYS_NEXT_INVOICE'],
  ['payable', 'OWED_NOTHING', 'ADVANCE_PAYS_NEXT_PURCHASE'],
] as const)('who owes nothing is found by name, and the money is an advance (%s)', async (variant, owes, use) => {
  openArea('AllocatedReceiptScreen', { variant });
  await press(t(allocationVariants[variant].choosePerson));
  await search('nobody at all');
  await screen.findByText(t('nothingFound'));
  backend.failNext({ path: '/c/:companyId/customers', status: 500, times: 3 });
  await search('زهرا ملکی');
  await press(t('RETRY'));
  await press(new RegExp(`^${debtor().customerDisplayName}.*${t(owes)}`));
  await screen.findByText(`${t('WEB_ALLOCATED_NO_OPEN_INVOICES_HINT')} ${t(use)}`);
  const field = screen.getByRole('textbox', { name: new RegExp(`^${t('WEB_TOTAL_RECEIPT_AMOUNT')}`) });
  fireEvent.change(field, { target: { value: '250' } });
  await press(t('NEXT'));
  await press(t('NEXT'));
  await press(t('OK'));
  await waitFor(() => expect(currentRoute()).toBe('Tabs'));
  const { data } = (await getCustomerTotalTransactions(shop, debtor()._id))!;
  expect(data!.netBalance).toBe(variant === 'payable' ? 250 : -250);
});

test('money is given back to somebody with a credit without a word of purchases and advances', async () => {
  await receive(250, []);
  openArea('AllocatedReceiptScreen', { variant: 'payable' });
  await press(t('CHOOSE_PERSON'));
  await search('زهرا ملکی');
  await press(new RegExp(`^${debtor().customerDisplayName}.*250`));
  const field = await screen.findByRole('textbox', { name: new RegExp(`^${t('WEB_TOTAL_RECEIPT_AMOUNT')}`) });
  fireEvent.change(field, { target: { value: '250' } });
  await press(t('NEXT'));
  await screen.findByText(t('WHERE_MONEY_GOES'));
  expect(await screen.findAllByText(t('MONEY_IS_PAID_BACK'))).not.toHaveLength(0);
  expect(screen.queryByText(new RegExp(t('WEB_ADVANCE_ON_ACCOUNT'), 'i'))).toBeNull();
});

test('what is on invoices isn’t called a debt where the page doesn’t know what the books say', async () => {
  sellThree();
  openArea('AllocatedReceiptScreen', { customerData: { ...debtor(), customerId: debtor()._id } });
  await screen.findByText(`${t('WEB_INVOICE_ALLOCATION')}:`);
  expect(screen.queryByText(`${t('WEB_ALLOCATED_DIALOG_OPEN_RECEIVABLE_SUM')}:`)).toBeNull();
});

test('what somebody owes is renewed at each step: a colleague may have taken a payment', async () => {
  const [id] = sellThree();
  openArea('AllocatedReceiptScreen', {});
  await press(t('SELECT_CUSTOMER'));
  await press(new RegExp(`^${debtor().customerDisplayName}`));
  await button(new RegExp(`^${debtor().customerDisplayName}.*300`));
  const field = screen.getByRole('textbox', { name: new RegExp(`^${t('WEB_TOTAL_RECEIPT_AMOUNT')}`) });
  fireEvent.change(field, { target: { value: '50' } });
  await receive(100, [{ invoiceId: id, amount: 100 }]);
  await press(t('NEXT'));
  await waitFor(() => {
    const label = screen.getAllByText(`${t('WEB_ALLOCATED_DIALOG_OPEN_RECEIVABLE_SUM')}:`).at(-1)!;
    expect(label.parentElement!.textContent).toMatch(/200/);
  });
  await press(t('PREV'));
  await button(new RegExp(`^${debtor().customerDisplayName}.*200`));
});

test('the server takes no more than is due, only from whom it is due, and only into a known account', async () => {
  const [one, other] = sellThree();
  const { items: options } = (await api.getPaymentAccounts(shop, 'receipt'))!;
  const receipt: api.AllocatedReceipt = {
    customerId: debtor()._id,
    totalAmount: 150,
    date: Date.now(),
    method: 'CASH',
    currency: 'IRR',
    allocations: [{ invoiceId: one, amount: 100 }],
    paymentAccount: options!.default!,
  };
  const send = async (changes: Partial<api.AllocatedReceipt>) =>
    (await api.createAllocatedReceipt(shop, { ...receipt, ...changes }))!;
  const [, bank] = options!.quick;
  for (const [message, changes] of [
    ['PAYMENT_EXCEEDS_INVOICE_AMOUNT', { allocations: [{ invoiceId: one, amount: 101 }] }],
    ['SERVER_RECORD_GONE', { customerId: personOf('کافه لمیز ونک')._id }],
    ['PAYMENT_ACCOUNT_SELECTION_REQUIRED', { method: 'BANK_TRANSFER', paymentAccount: bank.accounting[0] }],
    ['PAYMENT_ACCOUNT_SELECTION_REQUIRED', { paymentAccount: {} as api.PaymentAccount }],
    [
      'WEB_ALLOCATED_PAYMENT_SUM_EXCEEDS_TOTAL',
      { allocations: [one, other].map((invoiceId) => ({ invoiceId, amount: 100 })) },
    ],
    ['SERVER_PAYMENT_AMOUNT_WRONG', { totalAmount: 0, allocations: [] }],
  ] as const) {
    expect(await send(changes as Partial<api.AllocatedReceipt>)).toMatchObject({ success: false, message });
  }
  expect(await owed()).toBe(300);
  // What is left as an advance beside open invoices is for later ones.
  await send({ totalAmount: 310, allocations: [] });
  expect(await owed()).toBe(0);
  const { data: totals } = (await getCustomerTotalTransactions(shop, debtor()._id))!;
  expect(totals).toMatchObject({ invoicesAllCustomerPayments: 310, netBalance: -10 });
  expect(await dues([one, other])).toEqual([100, 100]);
});
