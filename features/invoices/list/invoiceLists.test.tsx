/*
 * Drives the invoice screens as a user would, against a test backend, with one sign-in before all
 * tests. Each test opens an area or tab, presses what is on the screen by its translated text, and
 * waits for the outcome. Failures are queued on the backend before the screen opens, so that its
 * first matching request meets them and the retry succeeds.
 */
import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { deleteStaffMember } from '@/api/company';
import { getDateDues } from '@/api/home';
import { voidInvoice } from '@/api/invoices';
import { appQueryClient } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import { addDraft } from '@/core/stores/drafts';
import { t } from '@/core/translations/LanguageProvider';
import { toDocumentForm } from '@/features/documents/editor/documentForm';
import { press } from '@/testing/hand';
import { container, currentRoute, openArea, openTab } from '@/testing/openArea';
import { signIn, testBackend } from '@/testing/testSession';
import { startOfDay } from '@/ui/dates/dates';
import InvoiceDashboardScreen from './InvoiceDashboardScreen';

/**
 * The sign-in, the draft, the request path and the direct API calls must all name this same
 * business.
 */
const shop = 'business-toranj';

const backend = testBackend();
beforeAll(() => signIn('maryam@pelora.example', shop));

// The draft's customer name is what finds it in the list, before and after deletion. The second
// delete press answers the question raised by the first.
test('a draft stands among the invoices, opens in the editor, and is deleted after a question', async () => {
  const selectedCustomer = { customerDisplayName: 'کافه بی‌نام' };
  await addDraft('invoice', shop, { ...toDocumentForm(), selectedCustomer });
  openArea('AddInvoiceStack', { screen: 'InvoicesScreen' });
  await press(/^کافه بی‌نام/);
  await waitFor(() => expect(currentRoute()).toBe('AddInvoiceScreen'));
  act(() => container.goBack());
  await press(t('DRAFT_DELETE'));
  await press(t('delete'));
  await waitFor(() => expect(screen.queryByText('کافه بی‌نام')).toBeNull());
});

// The failure is told in the body, by success being false. Finding an invoice after the retry
// shows that the error had not been kept as an empty result.
test('a list that could not be loaded is not taken for an empty one', async () => {
  backend.failNext({ path: `/invoice/${shop}`, body: { success: false, message: 'SERVER_FAULT', statusCode: 404 } });
  openArea('AddInvoiceStack', { screen: 'InvoiceArchiveListScreen' });
  await press(t('RETRY'));
  expect(await screen.findByText('INV1032')).toBeTruthy();
});

// The states are emptied first, since the store may still hold them from an earlier screen and the
// failure could then go unnoticed.
test('an invoice list says when its states could not be loaded', async () => {
  businessStore.updateInvoiceState([]);
  backend.failNext({ path: '/invoice/states', status: 500 });
  openArea('AddInvoiceStack', { screen: 'InvoicesScreen' });
  await screen.findByText(t('QUICK_FILTERS_NOT_LOADED'));
  await press(t('RETRY'));
  expect(await screen.findByRole('tab', { name: new RegExp(`^${t('OVERDUE')}`) })).toBeTruthy();
});

// All queries are invalidated after the removal, so the filter modal opens on fresh staff data.
// The issuer button must still name the colleague whose invoices are being filtered.
test('the invoices of a colleague who has left are not shown as those of all', async () => {
  openArea('AddInvoiceStack', { screen: 'InvoicesScreen' });
  await press(t('filter'));
  await press(new RegExp(`^${t('ISSUER')}`));
  await userEvent.click(await screen.findByText('سارا محمدی'));
  await press(t('apply'));
  await deleteStaffMember(shop, 'user-sara');
  await act(() => appQueryClient.invalidateQueries());
  await press(new RegExp(`^${t('filter')}`));
  expect(await screen.findByRole('button', { name: new RegExp(`^${t('ISSUER')}.*سارا محمدی`) })).toBeTruthy();
});

// The voided invoice is picked from those due today without payments, so only the voiding can
// account for its absence. INV1002 is awaited first, because the checks for absence would pass
// trivially while the list is still loading.
test('the shop’s tab asks nobody for an invoice that was voided or paid', async () => {
  const { invoices = [] } = (await getDateDues(shop, startOfDay(Date.now())))!.data!;
  const { _id, invoiceNumber } = invoices.find(({ payments }) => !payments)!;
  await voidInvoice(shop, _id);
  openTab(InvoiceDashboardScreen);
  await screen.findByText('INV1002');
  expect(screen.queryByText(invoiceNumber)).toBeNull();
  expect(screen.queryByText('INV1001')).toBeNull();
});
