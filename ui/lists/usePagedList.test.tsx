import type { ReactNode } from 'react';
import { act, renderHook, waitFor } from '@testing-library/react';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { createSortString } from './sortOrders';
import { usePagedList } from './usePagedList';

interface Ask {
  page: number;
  filter: string;
  answer: (reply?: object) => void;
}

/** Lists records whose pages the test answers itself. */
function openList(ownerId = 'shop') {
  const asked: Ask[] = [];
  const client = new QueryClient({ defaultOptions: { queries: { retryDelay: 0 } } });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const hook = renderHook(
    ({ filter }) =>
      usePagedList<{ _id: string }>({
        queryKey: ['things', 'list', ownerId, { filter }],
        loadPage: (page) => new Promise((answer) => asked.push({ page, filter, answer })),
        retries: 0,
      }),
    { wrapper, initialProps: { filter: 'ALL' } },
  );
  const list = () => hook.result.current.listProps;
  return {
    ...hook,
    asked,
    list,
    ids: () => list().data.map(({ _id }) => _id),
    reachEnd: () => act(() => list().onEndReached()),
    /** Answers what was asked last; nothing stands for an answer that never came. */
    answer: async (ids?: string[], ask = asked.at(-1)!) => {
      const reply = ids && { success: true, data: ids.map((_id) => ({ _id })), totalCount: 5, totalPages: 3 };
      await act(async () => {
        ask.answer(reply);
        // The cache tells of it a moment later.
        await new Promise((resolve) => setTimeout(resolve));
      });
    },
  };
}

test('the next page is asked for once, and after a failure only by the user', async () => {
  const { asked, answer, ids, list, reachEnd } = openList();
  reachEnd();
  expect(list().isLoading).toBe(true);
  await answer(['1', '2']);
  await waitFor(() => expect(list().isLoading).toBe(false));
  reachEnd();
  reachEnd();
  await waitFor(() => expect(asked).toHaveLength(2));
  await answer();
  await waitFor(() => expect(list().hasMoreFailed).toBe(true));
  reachEnd();
  expect(asked.map(({ page }) => page)).toEqual([0, 1]);
  expect(list()).toMatchObject({ hasFailed: false, isLoadingMore: false });
  act(() => list().onRetryMore());
  // A record that was added meanwhile has moved the others on.
  await answer(['2', '3']);
  await waitFor(() => expect(ids()).toEqual(['1', '2', '3']));
});

test('an end reached while the list is reloaded counts afterwards', async () => {
  const { asked, answer, list, reachEnd } = openList();
  await answer(['1', '2']);
  act(() => void list().onRefresh());
  await waitFor(() => expect(asked).toHaveLength(2));
  reachEnd();
  expect(asked).toHaveLength(2);
  await answer(['1', '2']);
  await waitFor(() => expect(asked.map(({ page }) => page)).toEqual([0, 0, 1]));
});

test('a late answer for other filters is not shown under those at hand', async () => {
  const { asked, answer, ids, rerender } = openList();
  rerender({ filter: 'PAID' });
  expect(asked.map(({ filter }) => filter)).toEqual(['ALL', 'PAID']);
  await answer(['paid']);
  await answer(['any'], asked[0]);
  expect(ids()).toEqual(['paid']);
});

test('a reload that fails keeps the rows and says so, and no newer page joins them', async () => {
  const { answer, asked, ids, list, reachEnd } = openList();
  await answer(['1']);
  act(() => void list().onRefresh());
  await waitFor(() => expect(asked).toHaveLength(2));
  reachEnd();
  await answer();
  await waitFor(() => expect(list()).toMatchObject({ hasFailed: true, hasMoreFailed: false, refreshing: false }));
  reachEnd();
  expect(ids()).toEqual(['1']);
  expect(asked).toHaveLength(2);
  act(() => list().onRetry());
  await answer(['1']);
  await waitFor(() => expect(asked.map(({ page }) => page)).toEqual([0, 0, 0, 1]));
});

test('a list without an owner asks for nothing', () => {
  const { asked, list } = openList('');
  expect(asked).toEqual([]);
  expect(list().isLoading).toBe(false);
});

test.each([
  [['OLDEST'], '&sortBy=createDate&order=asc'],
  [['PRICE_LOWEST', 'unitPrice'], '&sortBy=unitPrice&order=asc'],
  [['AMOUNT_HIGHEST', 'amount'], '&sortBy=amount&order=desc'],
  [['PRICE_HIGHEST'], '&sortBy=createDate&order=desc'],
  [[undefined], '&sortBy=createDate&order=desc'],
])('the order %p is asked for as %s', ([order, figure], expected) => {
  expect(createSortString(order, figure)).toBe(expected);
});
