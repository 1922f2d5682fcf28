/*
 * Drives the report screens as a user would, against a backend that records its requests. Each
 * test opens a screen with openArea, presses its controls, and compares what is shown and what was
 * asked. Answers are queued with failNext, which serves successful replies as well as failures, so
 * they must be queued before the press that sends the request.
 */
import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { press } from '@/testing/hand';
import { openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';
import { addDays, endOfDay, startOfDay } from '@/ui/dates/dates';
import { toastStore } from '@/ui/toasts/toasts';

const backend = ownersBackend();

/**
 * The query form gives null for a missing button instead of throwing, so absence can be checked
 * too.
 */
const isThere = (name: string) => screen.queryByRole('button', { name }) !== null;
/** Picks today, where the calendar opens. */
const pickToday = async (field: 'from' | 'TILL') => {
  await press(new RegExp(`^${t(field)}`));
  await press(t('apply'));
};
/**
 * The part may stand anywhere in the path, so 'export' also finds requests to 'export-reports'.
 */
const asked = (part: string) =>
  backend.requests().filter(({ path }) => path.startsWith(`/reports/`) && path.includes(part));
const today = () => ({ fromDate: startOfDay(Date.now()), toDate: endOfDay(Date.now()) });
/** The next answer is a page out of four with one record of this name. */
const answerPage = (path: string, name: string) => {
  // The name is both title and invoice number, so one record serves the customer history and the
  // invoice or sales history.
  const record = { title: name, invoiceNumber: name, createDate: 1, totalPrice: 1 };
  backend.failNext({ path, status: 200, body: { success: true, data: { items: [record], totalPages: 4 } } });
};
/**
 * The preview is an iframe, whose content isn't among the elements that screen searches, so its
 * source text is read instead.
 */
const findPage = (text: string) =>
  waitFor(() => expect(screen.getByTitle<HTMLIFrameElement>(/./).srcdoc).toContain(text));

test('another filter begins with its first page, and what doesn’t come leaves nothing of the one before', async () => {
  const path = '/reports/:companyId/sells/history';
  openArea('ReportsStack', { screen: 'SalesReportHistoryScreen' });
  await screen.findByRole('button', { name: new RegExp(`^${t('from')}`) });
  // Without a first day there is no request, no spreadsheet button and no pager button.
  expect([asked('history').length, isThere(t('EXCEL')), isThere(t('NEXT_PAGE'))]).toEqual([0, false, false]);

  answerPage(path, 'first');
  await pickToday('from');
  await findPage('first');
  answerPage(path, 'second');
  await press(t('NEXT_PAGE'));
  await findPage('second');
  // The pager counts from 1 for the reader, while the request for this page carries page 1 counted
  // from 0.
  screen.getByText(/2\/4/);

  backend.failNext({ path, status: 400 });
  await pickToday('TILL');
  await press(t('RETRY'));
  // The page loaded before the failure must not come back while the retry is under way.
  expect(screen.queryByTitle(/./)).toBeNull();
  const { fromDate, toDate } = today();
  await waitFor(() => expect(asked('history')).toHaveLength(4));
  const limit = 20;
  // Four requests: the first day, the next page, the last day that fails, and its retry. The new
  // last day returns to page 0, and the retry repeats the same question.
  expect(asked('history').map(({ body }) => body)).toEqual([
    { fromDate, toDate: null, page: 0, limit },
    { fromDate, toDate: null, page: 1, limit },
    ...Array.from({ length: 2 }, () => ({ fromDate, toDate, page: 0, limit })),
  ]);
});

test('a spreadsheet is asked for with the filter in force, and waited for with one question at a time', async () => {
  const path = '/reports/:companyId/customers/history';
  openArea('ReportsStack', { screen: 'CustomerReportHistoryScreen' });
  answerPage(path, 'first');
  await pickToday('from');
  await findPage('first');
  answerPage(path, 'second');
  await press(new RegExp(t('SELL_TYPE')));
  await userEvent.click(await screen.findByText(t('NOT_SETTLED')));
  await findPage('second');
  const { fromDate } = today();
  // Customer filters travel in the query string, so numbers and booleans arrive as text, and the
  // unset last day is left out.
  expect(asked('history').at(-1)?.query).toEqual({
    limit: '20',
    page: '0',
    fromDate: String(fromDate),
    notSettled: 'true',
  });

  // A success without an id can't be waited for, so it must end in the general error message.
  backend.failNext({ path: `${path}/export`, status: 200, body: { success: true } });
  await press(t('EXCEL'));
  await waitFor(() => expect(toastStore.messages.at(-1)?.message).toBe(t('problem')));
  // The slow first answer gives further questions time to pile up; finding fewer than three below
  // shows that they wait for one another.
  backend.failNext({ path: '/reports/export-reports/:jobId', delayMs: 2500 });
  await press(t('EXCEL'));
  await screen.findByText(t('PLEASE_WAIT_TILL_REPORT_GENERATED'));
  expect(asked('export').at(-1)?.body).toEqual({ exportType: 'xlsx', fromDate, notSettled: true });
  await screen.findByRole('button', { name: t('download') });
  expect(asked('export-reports').length).toBeLessThan(3);

  await press(t('CLOSE'));
  await press(t('EXCEL'));
  await screen.findByText(t('PLEASE_WAIT_TILL_REPORT_GENERATED'));
  // The count is taken before closing and compared after 1.5 seconds, to show that a closed modal
  // stops asking.
  const before = asked('export-reports').length;
  await press(t('CLOSE'));
  await new Promise((resolve) => setTimeout(resolve, 1500));
  expect(asked('export-reports')).toHaveLength(before);
}, 20_000);

test('a summary begins with the days of its chip, and says when it didn’t come', async () => {
  const path = '/reports/:companyId/customers/summary';
  backend.failNext({ path, status: 500, times: 2 });
  openArea('ReportsStack', { screen: 'CustomerReportScreen' });
  await press(t('RETRY'));
  await screen.findByText(t('BEST_CUSTOMER'));
  const leader = { id: 'nobody', title: 'Reza', totalPaid: 5 };
  // The buyer has no id and so yields no figure, while the payer has one and becomes the leader
  // that is pressed.
  backend.failNext({ path, status: 200, body: { success: true, data: { topBuyerOfWeek: {}, topPayer: leader } } });
  await userEvent.click(screen.getByRole('tab', { name: t('1W') }));
  await press('Reza');
  await screen.findByText(t('CUSTOMER_INFORMATION'));
  // There is more to know of this customer, which couldn't be had.
  await screen.findByRole('button', { name: t('RETRY') });
  expect(screen.queryByText(t('BEST_CUSTOMER'))).toBeNull();
  const since = (days: number) => String(startOfDay(addDays(Date.now(), -days)));
  // The default '1M' goes back 29 days and '1W' 6. Three requests for the first period against a
  // single press of RETRY mean that one was repeated without a press.
  expect(asked('summary').map(({ query }) => query.fromDate)).toEqual([since(29), since(29), since(29), since(6)]);
});

test('whoever loses the right to write invoices loses the reports on them at once', async () => {
  openArea('ReportsStack', { screen: 'SalesReportScreen' });
  await screen.findByText(t('TOP_SELLING_ITEM'));
  // The store is shared by the tests of this file, so the roles are kept here and put back at the
  // end.
  const roles = businessStore.rolesList;
  act(() => businessStore.updateRolesList({}));
  await screen.findByText(t('notAuthorized'));
  expect(screen.queryByText(t('TOP_SELLING_ITEM'))).toBeNull();
  act(() => businessStore.updateRolesList(roles));
});
