/*
 * Checks that a page whose request fails offers a retry, and that pressing it brings in the
 * missing data. Each row gives a destination, the backend path that is made to fail and a text
 * that proves the data has arrived. The fault is set before the page opens and cleared before the
 * retry, so the same page sees both outcomes.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { getTaskLabelList } from '@/api/tasks';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { tasks } from '@/local-backend/tasks';
import { rowsOf } from '@/local-backend/server/businesses';
import { press } from '@/testing/hand';
import { openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';
import type { PageDestination } from '@/ui/pages/pageNavigation';

const shop = 'business-toranj';
const backend = ownersBackend();
const labelled = () => rowsOf({ _id: shop }, tasks).find(({ taskLabel }) => taskLabel)!;

/** A page, what of it fails to load, and what can be seen once that is there. */
test.each<[string, () => PageDestination, path: string, seen: () => Promise<string> | string]>([
  [
    'the groups of people',
    () => ['AddClientStack', { screen: 'ClientsScreen' }],
    `/crmgroup/list/${shop}/`,
    () => 'تأمین‌کننده‌ها',
  ],
  [
    'the type of a new account',
    () => [
      'BookKeepingStack',
      { screen: 'CreateCoAFourthScreen', params: { apiSlug: '1/1000/1100', fyId: businessStore.selectedFYId } },
    ],
    '/coa/account-types',
    () => t('ACCOUNT_TYPE'),
  ],
  [
    'the label of a task',
    () => ['TaskDetailsScreen', { taskData: labelled() }],
    `/tasks-labels/list/${shop}`,
    async () => (await getTaskLabelList(shop))!.items!.find(({ _id }) => _id === labelled().taskLabel)!.title,
  ],
])('%s can be asked for again', async (_name, destination, path, seen) => {
  // An account type list left in the store could spare the page the very request that is meant to
  // fail.
  businessStore.updateAccountTypes([]);
  backend.failNext({ path, status: 500, times: 9 });
  openArea(...destination());
  await screen.findByRole('button', { name: t('RETRY') });
  backend.clearFaults();
  // The expected text is worked out only after the faults are cleared, because the task label row
  // asks the same path that was failing.
  const text = await act(async () => seen());
  // The text must be absent before the retry, otherwise finding it afterwards would not show that
  // the press loaded it.
  expect(screen.queryAllByText(text)).toEqual([]);
  await press(t('RETRY'));
  expect((await screen.findAllByText(new RegExp(text))).length).toBeGreaterThan(0);
  await waitFor(() => expect(screen.queryByRole('button', { name: t('RETRY') })).toBeNull());
});
