import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { filterSortInvoice } from '@/api/invoices';
import { shareText } from '@/core/platform/shareText';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { t } from '@/core/translations/LanguageProvider';
import { button, press } from '@/testing/hand';
import { currentRoute, openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';

jest.mock('@/core/platform/shareText', () => ({ shareText: jest.fn(async () => 'shared') }));

const backend = ownersBackend();
const shop = 'business-toranj';

test('who shares the first invoice is asked once, and is back at the invoice after having told why not', async () => {
  act(() => {
    userAccountStore.updateHasSHownRateUs(false);
    preferencesStore.updateRateUsItems([]);
  });
  const [invoiceDetails] = (await filterSortInvoice(shop, 0, ''))!.data!;
  const params = { invoiceDetails, isFirstInvoice: true, showShareModal: true };
  openArea('AddInvoiceStack', { screen: 'InvoiceDetailsScreen', params });
  backend.failNext({ path: '/rate-us/items', status: 400 });
  await press(t('SHARE_LINK'));
  await press(t('RETRY'));
  await press(t('RATE_FAIR'));
  await userEvent.type(await screen.findByRole('textbox', { name: t('leaveFeedback') }), ' slow ');
  backend.failNext({ path: '/rate-us/create', status: 500 });
  await press(t('submit'));
  await waitFor(() => expect(toastStore.messages.at(-1)?.type).toBe('alert'));
  backend.failNext({ path: '/rate-us/create', delayMs: 200 });
  await press(t('submit'));
  await userEvent.keyboard('{Escape}');
  await waitFor(() => expect(currentRoute()).toBe('InvoiceDetailsScreen'));
  expect(toastStore.messages.at(-1)?.message).toBe(t('rateUsCreateSuccess'));

  openArea('AddInvoiceStack', { screen: 'InvoiceDetailsScreen', params });
  await press(t('SHARE_LINK'));
  await waitFor(() => expect(shareText).toHaveBeenCalledTimes(2));
  await button(t('SHARE_LINK'));
  expect(currentRoute()).toBe('InvoiceDetailsScreen');
});

test('who doesn’t wait for the answers to choose from is left alone', async () => {
  act(() => preferencesStore.updateRateUsItems([]));
  backend.failNext({ path: '/rate-us/items', status: 500, delayMs: 300 });
  openArea('RateUsScreen');
  await press(t('maybeLater'));
  await waitFor(() => expect(currentRoute()).toBe('Tabs'));
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
  expect(toastStore.messages).toEqual([]);
});
