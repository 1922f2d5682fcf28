/*
 * Tests the gateway's reports, partly through plain functions and partly through the dashboard
 * against a local backend. The screen tests make chosen requests fail, then check both what is
 * shown and what was sent. The fingerprint storage is replaced by a map that the whole file
 * shares, so a login that one test stores stays until something removes it.
 */
import { onlineManager } from '@tanstack/react-query';
import { act, cleanup, screen, waitFor, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import type { GatewayPayment } from '@/api/gateway';
import { appQueryClient } from '@/core/queryClient';
import { t } from '@/core/translations/LanguageProvider';
import PeloraPayDashboardScreen from '@/features/gateway/PeloraPayDashboardScreen';
import { samplePassword } from '@/local-backend/sample/seed';
import { button, press } from '@/testing/hand';
import { currentRoute, openTab } from '@/testing/openArea';
import { ownersBackend, signIn } from '@/testing/testSession';
import { endOfDay, startOfDay } from '@/ui/dates/dates';
import { calculateMerchantShare } from './payments/merchantShare';
import { toPspLogin } from './provider/pspReports';
import { openSharedTransactionSourceDetail, resolveSharedTransactionSourceDisplay } from './payments/paymentSource';

/**
 * The prefix `mock` is required: Jest lifts `jest.mock` above the other code and lets its factory
 * use only outer variables named so.
 */
const mockKept = new Map<string, string>();
// The functions touch the map only when they are called, by which time it exists. An entry that is
// absent gives null, which `readPspLogin` treats as no login.
jest.mock('@/core/platform/fingerprintEntry', () => ({
  takesFingerprints: async () => true,
  openEntry: async (service: string) => (mockKept.has(service) ? { value: mockKept.get(service)! } : null),
  saveEntry: async (service: string, _name: string, value: string) => void mockKept.set(service, value),
  removeEntry: async (service: string) => void mockKept.delete(service),
}));

const backend = ownersBackend();

/**
 * Waits for the tab to appear before choosing it, as the dashboard may still be loading.
 */
async function openReports(tab: string) {
  openTab(PeloraPayDashboardScreen);
  await userEvent.click(await screen.findByRole('tab', { name: tab }));
}

const items = [{ id: '1', title: 'Mug', count: 1, totalUnitPrice: 1 }];
/**
 * Stack, screen and parameters, in the order to which the test below flattens each call of
 * `navigate`.
 */
const link = (type: string) => ['PeloraPayStack', 'LinkDetailsScreen', { linkData: { id: 'link', type } }];
const invoice = ['AddInvoiceStack', 'InvoiceDetailsScreen', { invoiceDetails: { _id: 'invoice' } }];

// Each row gives a payment, the label of its source and where its details open. Empty
// `itemsDetail` and `eventDetail` don't make a link one for items or an event, an unknown type is
// its own label, and an undefined destination means that `navigate` mustn't be called.
test.each<[Partial<GatewayPayment>, string, unknown[] | undefined]>([
  [{ type: 'INVOICE', invoiceId: 'invoice', paymentLinkId: 'link' }, 'INVOICE', invoice],
  [{ type: 'CATALOG_ORDER', paymentLinkId: 'link' }, 'CATALOG', link('PAYMENT')],
  [{ type: 'PAYMENT_LINK', paymentLinkId: 'link', itemsDetail: items }, 'ITEMS_PAYMENT_LINK', link('PURCHASE')],
  [{ type: 'PAYMENT_LINK', paymentLinkId: 'link', eventDetail: { type: 'x' } }, 'EVENT_PAYMENT_LINK', link('EVENT')],
  [{ type: 'PAYMENT_LINK', invoiceId: 'invoice', itemsDetail: [], eventDetail: {} }, 'RECEIVE_PAYMENT_LINK', undefined],
  [{ type: 'Kiosk' }, 'Kiosk', undefined],
  [{}, '-', undefined],
])('a payment of %j came from %s', (payment, labelKey, destination) => {
  const navigate = jest.fn();
  openSharedTransactionSourceDetail(payment, { navigate });
  expect(resolveSharedTransactionSourceDisplay(payment).labelKey).toBe(labelKey);
  expect(navigate.mock.calls.map(([stack, { screen: name, params }]) => [stack, name, params])).toEqual(
    destination ? [destination] : [],
  );
});

test('the merchant’s share is what is left of the payment, also of a text of digits', () => {
  expect(calculateMerchantShare({ paymentAmount: '900000', transactionFee: 4500 })).toBe(895_500);
  // Without an amount the share is 0, not -4500.
  expect(calculateMerchantShare({ transactionFee: 4500 })).toBe(0);
});

test('payments of a period: a day is counted whole, and a failed load leaves the days to be changed', async () => {
  await openReports(t('TRANSACTIONS'));
  await button(t('DETAILS'));
  const path = '/pay/ipg-transactions/:terminalId';
  // Makes the next load fail, which is the one that applying the start date sets off.
  backend.failNext({ path, status: 400 });
  await press(t('from'));
  await press(t('apply'));
  await screen.findByText(t('RETRY'));
  // No payments of the earlier choice may stay on show beside the failure.
  expect(screen.queryByRole('button', { name: t('DETAILS') })).toBeNull();
  // The query carries the times as text, and its second name is written `todate`, without a
  // capital.
  const today = { fromDate: String(startOfDay(Date.now())), todate: String(endOfDay(Date.now())) };
  expect(backend.requests().at(-1)?.query).toMatchObject(today);
  // The date can still be cleared after the failure, and that loads the payments again.
  await press(`${t('clear')} ${t('from')}`);
  await button(t('DETAILS'));
  await press(t('PAYMENT_LINK_DETAILS'));
  await waitFor(() => expect(currentRoute()).toBe('LinkDetailsScreen'));
}, 20_000);

test('settlements show without a word of success; their payments, when they don’t load, aren’t none', async () => {
  const path = '/c/:companyId/settlements/details';
  // The reply has rows but no `success`, and an amount of 0, whose row the card must leave out
  // while it shows the count of 7.
  backend.failNext({ path, body: { items: [{ _id: 'one', createdAt: 1_700_000_000_000, amount: 0, count: 7 }] } });
  await openReports(t('SETTLEMENTS'));
  expect(await screen.findByText('7')).toBeTruthy();
  expect(screen.queryByText(t('AMOUNT'))).toBeNull();
  backend.failNext({ path: `${path}/:settlementId/items`, status: 400 });
  await press(t('DETAILS'));
  const sheet = await screen.findByRole('dialog');
  await within(sheet).findByText(t('RETRY'));
  // A failed load must not look like a settlement without payments.
  expect(within(sheet).queryByText(t('NO_ITEMS_FOUND'))).toBeNull();
});

test('a login that is typed again is kept if only the second try asks for that', () => {
  const login = { username: '30045512', password: 'secret' };
  const tried = toPspLogin(login);
  // `toPspLogin` changes and returns `tried` itself, so the number stays the same. A new login
  // would get the next number and fail this comparison.
  expect(toPspLogin({ ...login, keepFor: 'terminal' }, tried)).toEqual({ ...tried, keepFor: 'terminal' });
});

test('a refused login to the provider’s panel is sent again only when it was changed, and stays nowhere', async () => {
  await signIn('daniel@pelora.example', 'business-export');
  openTab(PeloraPayDashboardScreen);
  // Types the username in Persian digits and sends the form. The labels are matched by their
  // beginning, so text after the name doesn't matter.
  const enter = async (password: string) => {
    const [username, secret] = [t('GATEWAY_USERNAME'), t('PASSWORD')].map((name) =>
      screen.getByLabelText(new RegExp(`^${name}`)),
    );
    await userEvent.clear(username);
    await userEvent.type(username, '۳۰۰۴۵۵۱۲');
    await userEvent.clear(secret);
    await userEvent.type(secret, password);
    await press(t('ENTER_REPORT_SECTION'));
  };
  await screen.findByRole('dialog');
  // Ticked before the first try, yet nothing may be stored until the provider accepts a login.
  await userEvent.click(screen.getByRole('checkbox', { name: t('SAVE_CREDENTIALS') }));
  await enter('mistyped');
  await userEvent.click(await screen.findByRole('tab', { name: t('TRANSACTION_NOT_SETTLED') }));
  await screen.findByText(t('SERVER_PSP_LOGIN_WRONG'));
  // Counts the requests that reached the provider's reports; the number must stand still while the
  // login is unchanged.
  const reports = () => backend.requests().filter(({ path }) => path.includes('/psp/')).length;
  const before = reports();
  // Coming back online would normally make the query library load again. The pause gives such a
  // request time to show up in the count.
  await act(async () => {
    onlineManager.setOnline(false);
    onlineManager.setOnline(true);
    await new Promise((resolve) => setTimeout(resolve, 100));
  });
  expect(screen.queryByRole('button', { name: t('RETRY') })).toBeNull();
  // Another period and another report have new cache keys and so call `ask` again, which must
  // answer from the remembered refusal.
  await userEvent.click(screen.getByRole('tab', { name: t('1M') }));
  await userEvent.click(screen.getByRole('tab', { name: t('SETTLEMENTS') }));
  await press(t('GATEWAY_AUTHENTICATION'));
  // The same username and password give back the login that was tried, along with its refusal.
  await enter('mistyped');
  await screen.findAllByText(t('SERVER_PSP_LOGIN_WRONG'));
  expect(reports()).toBe(before);
  expect(mockKept.size).toBe(0);

  await press(t('GATEWAY_AUTHENTICATION'));
  // A changed password makes a new login without a refusal, so this one is sent, accepted and
  // stored.
  await enter(samplePassword);
  await screen.findAllByText(new RegExp(t('TRACE_NUMBER')));
  // Both keys and states are searched, as a password could end up in either.
  const cached = () =>
    JSON.stringify(
      appQueryClient
        .getQueryCache()
        .getAll()
        .map(({ queryKey, state }) => [queryKey, state]),
    );
  // Proves that the report is in the cache, without which the next check would pass for nothing.
  expect(cached()).toContain('pspReport');
  expect(cached()).not.toContain(samplePassword);
  // Unmounting leaves the report without an observer, and its `gcTime` of 0 then removes it
  // shortly after.
  cleanup();
  await waitFor(() => expect(cached()).not.toContain('pspReport'));

  // The stored password is out of date.
  const [[entry, kept]] = mockKept;
  // Changes only the password inside the stored JSON, so the entry can still be read but is
  // refused.
  mockKept.set(entry, kept.replace(samplePassword, 'of last year'));
  openTab(PeloraPayDashboardScreen);
  await userEvent.click(await screen.findByRole('tab', { name: t('TRANSACTION_NOT_SETTLED') }));
  await screen.findByText(t('SERVER_PSP_LOGIN_WRONG'));
  // `ask` doesn't wait for the removal, but the map drops the entry before the refusal reaches the
  // screen.
  expect(mockKept.size).toBe(0);
});
