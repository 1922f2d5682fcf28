import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import {
  createEstimate,
  deleteEstimate,
  filterSortEstimate,
  getEstimateDetails,
  updateEstimate,
  type Estimate,
  type EstimateState,
} from '@/api/estimates';
import { setDefaultFinancialYear } from '@/api/financialYears';
import { filterSortInvoice } from '@/api/invoices';
import { getVatList } from '@/api/registers';
import { businessStore } from '@/core/stores/business';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { toDocumentForm } from '@/features/documents/editor/documentForm';
import { vouchers } from '@/local-backend/books/vouchers';
import { estimates } from '@/local-backend/documents/estimates';
import { press } from '@/testing/hand';
import { currentRoute, openArea } from '@/testing/openArea';
import { signIn, testBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';
import { toEstimateBody, toOpenedEstimate } from './editor/estimateKind';

const shop = 'business-toranj';
const backend = testBackend();
beforeEach(() => signIn('maryam@pelora.example', shop));
afterEach(() => backend.clearFaults());

const find = async (number: string): Promise<Estimate> =>
  (await filterSortEstimate(shop, 0, `&estimateNumber=${number}`))!.data![0];
const show = (estimateDetails: Estimate) =>
  openArea('AddInvoiceStack', { screen: 'EstimateDetailsScreen', params: { estimateDetails } });
const lastMessage = () => toastStore.messages.at(-1)?.message;

test('an invoice made of an estimate owes what the estimate comes to by now, in the books too', async () => {
  const form = toDocumentForm(toOpenedEstimate(await find('EST508')), true);
  const vat = (await getVatList(shop))!.itemInfo!.find(({ vatRate }) => vatRate === 10)!;
  const shipping = { shippingAmount: '500000', shippingVatId: vat._id, shippingVatRate: '10' };
  const body = toEstimateBody({ ...form, ...shipping, discountRate: '5', referenceNumber: 'converted' });
  const { _id } = (await createEstimate(body, shop))!;
  const opened = (await getEstimateDetails(shop, _id!))!.info!;
  show(opened);
  const [line] = body.items;
  await updateEstimate(shop, _id!, { ...body, items: [{ ...line, quantity: 7, discountRate: 10 }] });

  backend.failNext({ path: '/estimate/:companyId/detail/:estimateId', method: 'GET', status: 500, times: 9 });
  await press(t('CONVERT_TO_INVOICE'));
  await waitFor(() => expect(lastMessage()).toBe(t('SERVER_FAULT')));
  const conversions = () => backend.requests(`/estimate/to-invoice/${shop}/${_id}`);
  expect(conversions()).toHaveLength(0);
  backend.clearFaults();

  // The page still shows the old total.
  await press(t('CONVERT_TO_INVOICE'));
  await waitFor(() => expect(lastMessage()).toMatch(t('ESTIMATE_TOTAL_CHANGED')));
  expect(conversions()).toHaveLength(0);

  const button = (await screen.findAllByRole('button', { name: t('CONVERT_TO_INVOICE') })).at(-1)!;
  await userEvent.dblClick(button);
  await waitFor(() => expect(currentRoute()).toBe('Tabs'));
  expect(conversions()).toHaveLength(1);
  const { totalEstimatePrice } = (await getEstimateDetails(shop, _id!))!.info!;
  const invoice = (await filterSortInvoice(shop))!.data!.find(
    ({ referenceNumber }) => referenceNumber === 'converted',
  )!;
  expect(totalEstimatePrice).not.toBe(opened.totalEstimatePrice);
  expect(invoice.totalInvoicePrice).toBe(totalEstimatePrice);
  expect(vouchers.get(invoice.voucherId)?.voucherItems.at(-1)?.debitAmount).toBe(totalEstimatePrice);
});

test('an estimate can lose its due date and its reference number', async () => {
  const opened = await find('EST508');
  const form = toDocumentForm(toOpenedEstimate(opened));
  await updateEstimate(shop, opened._id, toEstimateBody({ ...form, referenceNumber: 'PO-7', dueDate: Date.now() }));
  openArea('AddInvoiceStack', { screen: 'AddEstimateScreen', params: { estimate: await find('EST508') } });
  await press(new RegExp(t('ESTIMATE_DATES')));
  await press(`${t('clear')} ${t('VALID_TILL')}`);
  await press(new RegExp(t('ESTIMATE_NUMBER_N_REFRENCE')));
  await userEvent.clear(await screen.findByDisplayValue('PO-7'));
  await press(t('save'));
  await waitFor(() => expect(lastMessage()).toBe(t('SERVER_ESTIMATE_SAVED')));
  const { dueDate, referenceNumber } = await find('EST508');
  expect({ dueDate, referenceNumber }).toEqual({ referenceNumber: '' });
});

test('an estimate that a colleague has deleted makes no invoice, and is told to be gone', async () => {
  const form = toDocumentForm(toOpenedEstimate(await find('EST508')), true);
  const { _id } = (await createEstimate(toEstimateBody(form), shop))!;
  show((await getEstimateDetails(shop, _id!))!.info!);
  const button = await screen.findByRole('button', { name: t('CONVERT_TO_INVOICE') });
  await deleteEstimate(shop, _id!);
  await userEvent.click(button);
  await waitFor(() => expect(lastMessage()).toBe(t('SERVER_RECORD_GONE')));
});

test('a conversion goes into the books of its own business, also when another one is selected meanwhile', async () => {
  const estimate = await find('EST509');
  show(estimate);
  await screen.findByRole('button', { name: t('CONVERT_TO_INVOICE') });
  const { selectedFYId } = businessStore;
  backend.failNext({ path: '/estimate/:companyId/detail/:estimateId', delayMs: 300, times: 9 });
  await press(t('CONVERT_TO_INVOICE'));
  await press(t('BACK'));
  await waitFor(() => expect(currentRoute()).toBe('Tabs'));
  businessStore.updateSelectedBusinessId('business-export');
  const conversions = () => backend.requests(`/estimate/to-invoice/${shop}/${estimate._id}`);
  await waitFor(() => expect(conversions()).toHaveLength(1));
  expect(conversions()[0].body).toMatchObject({
    voucherInfo: { companyId: shop, companyFinancialYearId: selectedFYId },
  });
});

test('a conversion goes into the year in which the owner lets the business work by now', async () => {
  const [, past, current] = businessStore.financialYears;
  const estimate = await find('EST507');
  show(estimate);
  await screen.findByRole('button', { name: t('CONVERT_TO_INVOICE') });
  await setDefaultFinancialYear(shop, past._id);
  await press(t('CONVERT_TO_INVOICE'));
  await waitFor(() => expect(currentRoute()).toBe('Tabs'));
  expect(backend.requests(`/estimate/to-invoice/${shop}/${estimate._id}`)).toMatchObject([
    { status: 200, body: { voucherInfo: { companyFinancialYearId: past._id } } },
  ]);
  await setDefaultFinancialYear(shop, current._id);
});

test('a state whose answer got lost shows all the same, and is no longer offered', async () => {
  show(await find('EST509'));
  await press(t('moreActions'));
  backend.failNext({ path: '/estimate/update-state/:companyId/:estimateId', method: 'PUT', breaks: 'after' });
  await press(t('markAccepted'));
  expect(await screen.findByText(t('accepted'))).toBeTruthy();
  await press(t('moreActions'));
  expect(await screen.findByRole('button', { name: t('markPending') })).toBeTruthy();
  expect(screen.queryByRole('button', { name: t('markAccepted') })).toBeNull();
});

test('a colleague is offered what their role allows', async () => {
  await signIn('sara@pelora.example', shop);
  const roles = businessStore.rolesList;
  businessStore.updateRolesList({ ...roles, SELLER: ['CREATE_ESTIMATE'] });
  show(await find('EST508'));
  await press(t('moreActions'));
  expect(await screen.findByRole('button', { name: t('duplicate') })).toBeTruthy();
  for (const name of [t('markAccepted'), t('markPending'), t('markRejected'), t('edit'), t('REMOVE_ESTIMATE')]) {
    expect(screen.queryByRole('button', { name })).toBeNull();
  }
  businessStore.updateRolesList(roles);
});

test('a late answer does not fill the list of another state', async () => {
  openArea('AddInvoiceStack', { screen: 'EstimatesScreen' });
  await screen.findByText('EST508');
  backend.failNext({ path: '/estimate/:companyId', method: 'GET', delayMs: 300 });
  await userEvent.click(await screen.findByRole('tab', { name: t('pending') }));
  await userEvent.click(screen.getByRole('tab', { name: t('ALL') }));
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(await screen.findByText('EST508')).toBeTruthy();
});

test('a link that the server refuses is told', async () => {
  show(await find('EST509'));
  await press(t('SHARE'));
  // The preview requests a link too.
  backend.failNext({
    path: '/est/generate-link',
    status: 400,
    body: { success: false, message: 'notAuthorized' },
    times: 9,
  });
  await press(t('SHARE_LINK'));
  await waitFor(() => expect(lastMessage()).toBe(t('notAuthorized')));
});

test.each<[state: string, marks: TextKey[]]>([
  ['REQUEST_CHANGES', ['markAccepted', 'markPending', 'markRejected']],
  ['ACCEPT', ['markPending', 'markRejected']],
  ['ONLY_A_NEWER_APP_KNOWS', []],
])('an estimate in the state %s can be marked by %j', async (state, marks) => {
  const { _id } = await find('EST510');
  estimates.put(estimates.get(_id)!, { state: state as EstimateState });
  show(await find('EST510'));
  await press(t('moreActions'));
  await screen.findByText(t('duplicate'));
  const all = ['markAccepted', 'markPending', 'markRejected'] as const;
  expect(all.filter((mark) => screen.queryByText(t(mark)))).toEqual(marks);
});
