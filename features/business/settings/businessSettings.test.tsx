import { screen, waitFor, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { currentRoute, openArea } from '@/testing/openArea';
import { signIn, testBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';

const shop = 'business-toranj';
const exporter = 'business-export';

const backend = testBackend();

beforeEach(() => {
  backend.reset();
  for (const { message } of toastStore.messages) toastStore.removeMessage(message);
});

async function open(email = 'maryam@pelora.example', businessId = shop) {
  await signIn(email, businessId);
  backend.clearRequests();
  openArea('BusinessStack', { screen: 'BusinessSettingsScreen' });
}

const openRow = async (title: string) => userEvent.click(await screen.findByText(title));
const dialog = () => within(screen.getByRole('dialog'));
const press = (name: string) => userEvent.click(dialog().getByLabelText(name));
const confirmCurrency = async () => userEvent.click(await screen.findByLabelText(t('CHANGE_CURRENCY')));
const retype = async (label: string, text: string) => {
  const field = dialog().getByLabelText(label);
  await userEvent.clear(field);
  if (text) await userEvent.type(field, text);
};
const chooseCurrency = async (code: string) => {
  await openRow(t('currency'));
  await userEvent.click(await dialog().findByLabelText(code));
  await press(t('save'));
};
const toasts = () => toastStore.messages.map(({ message }) => message);
const writes = () => backend.requests().filter(({ method }) => method === 'PUT');
const isClosed = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());

test('numbering goes out as the prefix, then as the whole record', async () => {
  await open('maryam@pelora.example', exporter);
  const loaded = { ...businessStore.selectedBusinessSettings };
  await openRow(t('INVOICE'));
  await retype(t('NUMBER_PREFIX'), 'F-');
  await userEvent.click(dialog().getByRole('switch'));
  await retype(t('STARTING_NUMBER'), '۲۵');
  await press(t('save'));
  await isClosed();

  const numbering = { invoice: { startingNumber: 25, enabled: true } };
  const saved = { ...loaded, invoiceNumberPrefix: 'F-', documentSettings: { numbering } };
  expect(writes().map(({ body }) => body)).toEqual([{ invoiceNumberPrefix: 'F-' }, saved]);
  expect(businessStore.selectedBusinessSettings).toEqual(saved);
  expect(toasts()).toEqual([t('prefixChangeSuccess')]);
});

test.each([
  ['the prefix', '/company/invoice-number-prefix/:companyId', 'INV', ['prefixChangeError'] as const],
  [
    'the starting number',
    '/company/settings/:companyId',
    'F',
    ['prefixChangeSuccess', 'STARTING_NUMBER_NOT_SAVED'] as const,
  ],
])('a refusal of %s is told, and the store says what the server has', async (_, path, prefix, messages) => {
  await open();
  backend.failNext({ path, method: 'PUT', status: 400 });
  await openRow(t('INVOICE'));
  await retype(t('NUMBER_PREFIX'), 'F');
  await press(t('save'));
  await isClosed();
  expect(toasts()).toEqual(messages.map((message) => t(message)));
  expect(businessStore.selectedBusinessSettings.invoiceNumberPrefix).toBe(prefix);
  expect(businessStore.selectedBusinessSettings.documentSettings).toBeUndefined();
});

test.each([
  ['INVOICE', 'NUMBER_PREFIX', ['', '  '], 'F'],
  ['INVOICE', 'STARTING_NUMBER', ['12a', '', '-1', '1.5', '99999999999999999999'], '25'],
  ['INCOME_TAX', 'INCOME_TAX_PERCENT', ['', 'x', '-1', '100.5'], '12٫5'],
] as const)('%s: only a sound %s can be saved', async (setting, field, refused, accepted) => {
  await open();
  await openRow(t(setting));
  const isOff = () =>
    dialog()
      .getByRole('button', { name: t('save') })
      .getAttribute('aria-disabled');
  if (field === 'STARTING_NUMBER') await userEvent.click(dialog().getByRole('switch'));
  for (const text of refused) {
    await retype(t(field), text);
    expect([text, isOff()]).toEqual([text, 'true']);
    if (field === 'STARTING_NUMBER') dialog().getByText(t('largeNumberError'));
  }
  // A setting that is switched off needs no valid number.
  if (field === 'STARTING_NUMBER') {
    await userEvent.click(dialog().getByRole('switch'));
    expect(isOff()).toBeNull();
    await userEvent.click(dialog().getByRole('switch'));
  }
  await retype(t(field), accepted);
  expect(isOff()).toBeNull();
});

test('a sheet stays while it saves, and the dialog after it keeps its change too', async () => {
  await open();
  backend.failNext({ path: '/company/settings/:companyId', method: 'PUT', delayMs: 300 });
  await openRow(t('ESTIMATE'));
  await retype(t('NUMBER_PREFIX'), 'Q');
  await press(t('save'));
  expect(dialog().getByLabelText(t('CLOSE')).getAttribute('aria-disabled')).toBe('true');
  await isClosed();
  await chooseCurrency('EUR');
  await confirmCurrency();
  await isClosed();
  await waitFor(() => expect(writes()).toHaveLength(3));
  const both = { estimateNumberPrefix: 'Q', currencyCode: 'EUR', currencySymbol: '€' };
  expect(writes().at(-1)?.body).toMatchObject(both);
  expect(businessStore.selectedBusinessSettings).toMatchObject(both);
});

test('decimals that are usual for a currency change with it, and others stay', async () => {
  await open();
  const choose = async (code: string) => {
    await chooseCurrency(code);
    await confirmCurrency();
    await isClosed();
    return businessStore.selectedBusinessSettings.currencyDecimalPlaces;
  };
  expect([await choose('EUR'), await choose('IRR')]).toEqual(['2', '0']);
  await openRow(t('decimalPlaces'));
  await userEvent.click(dialog().getByLabelText('1'));
  await press(t('save'));
  await isClosed();
  expect(await choose('EUR')).toBe('1');
  expect(writes().at(-1)?.body).toMatchObject({ currencyCode: 'EUR', currencyDecimalPlaces: '1' });
});

test('another currency is asked about first once anything was billed or posted', async () => {
  await open();
  await chooseCurrency('EUR');
  await screen.findByText(t('CHANGE_CURRENCY_WARNING'));
  await press(t('cancel'));
  // "Cancel" leads back to the choice.
  expect((await dialog().findByLabelText('EUR')).getAttribute('aria-checked')).toBe('true');
  await press(t('cancel'));
  await isClosed();
  expect(writes()).toEqual([]);
});

test('an empty business changes its currency unasked, unless nobody knows that it is empty', async () => {
  await open('mahsa@pelora.example', 'business-mahsa');
  await chooseCurrency('EUR');
  await isClosed();
  expect(businessStore.selectedBusinessSettings.currencyCode).toBe('EUR');
  backend.failNext({ path: '/voucher/list/:companyId/:yearId/', status: 500, times: 9 });
  await chooseCurrency('USD');
  await confirmCurrency();
  await isClosed();
  expect(businessStore.selectedBusinessSettings.currencyCode).toBe('USD');
});

test('settings that are not there yet are waited for, and asked for again after a failure', async () => {
  await signIn('maryam@pelora.example', exporter);
  businessStore.updateSelectedBusinessId('');
  businessStore.updateSelectedBusinessId(exporter);
  backend.failNext({ path: '/company/settings/:companyId', status: 500, times: 2 });
  openArea('BusinessStack', { screen: 'BusinessSettingsScreen' });
  await screen.findByRole('progressbar');
  expect(screen.queryByText(t('DOCUMENT_NUMBERS'))).toBeNull();
  await userEvent.click(await screen.findByText(t('RETRY')));
  await openRow(t('INVOICE'));
  expect(dialog().getByLabelText<HTMLInputElement>(t('NUMBER_PREFIX')).value).toBe('TX');
});

test('each dialog changes its own fields', async () => {
  await open();
  const settings = () => businessStore.selectedBusinessSettings;

  await openRow(t('numberFormat'));
  await userEvent.click(dialog().getAllByRole('radio')[3]);
  backend.failNext({ path: '/company/settings/:companyId', status: 400, body: { success: false } });
  await press(t('save'));
  await waitFor(() => expect(toasts()).toEqual([t('problemSavingFormat')]));
  expect(settings().currencyformat).toBe(',.');
  await press(t('save'));
  await isClosed();
  expect(settings().currencyformat).toBe(' ,');

  backend.failNext({ path: '/company/tax-types', status: 400, body: { success: false } });
  await openRow(t('itemTax'));
  await userEvent.click(await dialog().findByText(t('RETRY')));
  await userEvent.click(await dialog().findByText(t('PER_ITEM')));
  await userEvent.click(screen.getByText(t('OVERALL_BILL')));
  await retype(t('taxOverallBillPercent'), '109');
  await press(t('save'));
  dialog().getByText(t('PERCENT_ERROR'));
  await retype(t('taxOverallBillPercent'), '۹');
  await press(t('save'));
  await isClosed();
  expect(settings()).toMatchObject({ taxType: 'OVERALL_BILL', taxOverallBillPercent: 9 });

  await openRow(t('defaultNotes'));
  await retype(t('invoiceTerms'), '');
  await retype(t('deliveryTerms'), 'با پیک');
  await press(t('save'));
  await isClosed();
  expect(settings()).toMatchObject({ invoiceTerms: '', deliveryTerms: 'با پیک', currencyformat: ' ,' });

  backend.failNext({ path: '/company/languages', status: 400, body: { success: false } });
  await openRow(t('businessLanguage'));
  await userEvent.click(await dialog().findByText(t('RETRY')));
  await userEvent.click(await dialog().findByText('فارسی'));
  await userEvent.click(screen.getByText('English'));
  await press(t('save'));
  await isClosed();
  expect(settings().lang).toBe('en');
  expect(writes().at(-1)).toMatchObject({ path: `/company/languages/${shop}`, body: { lang: 'en' } });
});

test.each([
  ['deletes one of two', 'maryam', shop, 'DELETE_BUSINESS', 'delete', exporter],
  ['deletes the only one', 'mahsa', 'business-mahsa', 'DELETE_BUSINESS', 'delete', ''],
  ['leaves one of two', 'reza', shop, 'LEAVE_BUSINESS', 'leave', exporter],
] as const)('whoever %s goes on at home with what is left', async (_, name, businessId, entry, action, next) => {
  await open(`${name}@pelora.example`, businessId);
  // The business list can't be loaded, so the app goes on with the one that it has.
  backend.failNext({ path: '/company/list', breaks: 'before' });
  await openRow(t(entry));
  await press(t(action));
  await waitFor(() => expect(currentRoute()).toBe('Tabs'));
  expect(businessStore.selectedBusinessId).toBe(next);
  expect(businessStore.settingsBusinessId).toBe(next);
  expect(businessStore.businessData.some(({ _id }) => _id === businessId)).toBe(false);
  expect(backend.unknownRequests()).toEqual([]);
});

test.each([
  ['deleted', 'maryam', 'DELETE_BUSINESS', 'delete', '/company/delete/:companyId'],
  ['left', 'reza', 'LEAVE_BUSINESS', 'leave', '/company-user-request/delete-current-user/:companyId/:userId'],
] as const)('a business that was %s is gone though the answer is lost', async (_, name, entry, action, path) => {
  await open(`${name}@pelora.example`);
  backend.failNext({ path, breaks: 'after' });
  await openRow(t(entry));
  await press(t(action));
  await waitFor(() => expect(currentRoute()).toBe('Tabs'));
  expect(businessStore.businessData.map(({ _id }) => _id)).toEqual([exporter]);
});

test('nobody is offered the way out before it is known whose business it is', async () => {
  backend.failNext({ path: '/company/detail/:companyId', status: 500, times: 2 });
  await open();
  await screen.findByText(t('DOCUMENT_NUMBERS'));
  expect(screen.queryByText(t('LEAVE_BUSINESS'))).toBeNull();
  await userEvent.click(await screen.findByText(t('RETRY')));
  await screen.findByText(t('DELETE_BUSINESS'));
});

test('a refused deletion keeps the business and the question', async () => {
  await open();
  backend.failNext({ path: '/company/delete/:companyId', status: 500 });
  await openRow(t('DELETE_BUSINESS'));
  await press(t('delete'));
  await waitFor(() => expect(toasts()).toEqual([t('businessDeleteProblem')]));
  expect(businessStore.selectedBusinessId).toBe(shop);
  dialog().getByText(t('DELETE_BUSINESS_QUESTION'));
});

test('a seller can only read the settings', async () => {
  await open('sara@pelora.example');
  await screen.findByText(t('LEAVE_BUSINESS'));
  await openRow(t('currency'));
  expect(screen.queryByRole('dialog')).toBeNull();
});
