/*
 * Drives `usePagedList` while the test itself plays the server. `openList` renders the hook with a
 * client of its own, and each page asked for lands in `asked` as a promise that stays open until
 * the test settles it, so reloads, scrolling and changes can be placed exactly while a request is
 * under way. The tests then compare the page numbers asked for with the rows shown. The table at
 * the end checks `createSortString` alone.
 */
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
function openList(ownerId = 'shop', totalPages = 3, retries = 0) {
  const asked: Ask[] = [];
  const answered = new Set<Ask>();
  // Takes the newest open request, so an older one can be left for a late answer. While there is
  // none the expectation throws, which makes `waitFor` try again.
  const findOpen = () => {
    const ask = asked.findLast((one) => !answered.has(one));
    expect(ask).toBeDefined();
    return ask!;
  };
  // Without the zero delay a repeated request would wait a second or more, and `waitFor` could
  // give up first.
  const client = new QueryClient({ defaultOptions: { queries: { retryDelay: 0 } } });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const hook = renderHook(
    ({ filter }) =>
      usePagedList<{ _id: string }>({
        queryKey: ['things', 'list', ownerId, { filter }],
        // The promise's `resolve` goes to the test, so it can't reject: a lost answer resolves
        // with `undefined`, which `readPage` turns into a `PageError`.
        loadPage: (page) => new Promise((answer) => asked.push({ page, filter, answer })),
        retries,
      }),
    { wrapper, initialProps: { filter: 'ALL' } },
  );
  const list = () => hook.result.current.listProps;
  return {
    ...hook,
    asked,
    client,
    list,
    ids: () => list().data.map(({ _id }) => _id),
    reachEnd: () => act(() => list().onEndReached()),
    look: (...shown: string[]) => {
      // The hook reads only `index`, the place among the joined rows of all pages.
      const tokens = list().data.map((item, index) => ({ item, index, key: item._id, isViewable: true }));
      const viewableItems = tokens.filter(({ key }) => shown.includes(key));
      act(() => list().onViewableItemsChanged({ viewableItems }));
    },
    /** Answers the latest request, once it was sent; without a reply it stands for a lost answer. */
    answer: async (ids?: string[], given?: Ask) => {
      const ask = given ?? (await waitFor(findOpen));
      answered.add(ask);
      const reply = ids && { success: true, data: ids.map((_id) => ({ _id })), totalCount: 5, totalPages };
      await act(async () => {
        ask.answer(reply);
        // The cache updates its readers a moment later.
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
  // No reply has come yet, so this call joins the running request, thanks to `cancelRefetch:
  // false`.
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
  // Page 1 was loaded last and keeps the shared row 2, which leaves page 0 with row 1.
  await waitFor(() => expect(ids()).toEqual(['1', '2', '3']));
});

test('a list that is refused isn’t asked for again, one that a fault held up is', async () => {
  const { asked, answer, list } = openList('shop', 1, 2);
  // Doesn't note the request in `answered`; `answer` still finds the right one below, because it
  // takes the newest.
  const fail = (status: number) =>
    act(async () => asked.at(-1)!.answer({ success: false, message: String(status), status }));
  await waitFor(() => expect(asked).toHaveLength(1));
  await fail(503);
  await waitFor(() => expect(asked).toHaveLength(2));
  // One retry is left here, but a status below 500 isn't repeated.
  await fail(403);
  await waitFor(() => expect(list()).toMatchObject({ hasFailed: true, failure: '403' }));
  expect(asked).toHaveLength(2);
  act(() => list().onRetry());
  await answer(['1']);
  expect(list().hasFailed).toBe(false);
});

test('an end reached while the list is reloaded counts afterwards', async () => {
  const { asked, answer, list, reachEnd } = openList();
  await answer(['1', '2']);
  // The promise is not returned to `act`, which would wait for a reload that can't end before the
  // test answers it.
  act(() => void list().onRefresh());
  await waitFor(() => expect(asked).toHaveLength(2));
  reachEnd();
  expect(asked).toHaveLength(2);
  await answer(['1', '2']);
  await waitFor(() => expect(asked.map(({ page }) => page)).toEqual([0, 0, 1]));
});

test('what is out of date comes anew once it is in sight, and the place in the list stays', async () => {
  const { answer, asked, client, ids, list, look, reachEnd } = openList();
  const change = () => act(() => void client.invalidateQueries({ queryKey: ['things', 'list'] }));
  /** The pages that were asked for since the last time, and the rows as they are now. */
  const expectList = async (pages: number[], rows: string[]) => {
    await waitFor(() => expect(ids()).toEqual(rows));
    expect(asked.splice(0).map(({ page }) => page)).toEqual(pages);
  };
  for (const rows of [['1', '2'], ['3', '4'], ['5']]) {
    await answer(rows);
    await waitFor(() => expect(ids()).toContain(rows[0]));
    reachEnd();
  }
  look('5');
  await expectList([0, 1, 2], ['1', '2', '3', '4', '5']);

  // One was added before the others, and one in the middle is gone.
  change();
  await answer(['0', '1']);
  // The pages end after 2, 4 and 5 rows and place 4 is in sight, so page 1 comes from the cache
  // and page 2 is asked for. Row 2 is missing until page 1 is renewed.
  await answer(['5']);
  await expectList([0, 2], ['0', '1', '3', '4', '5']);
  // A list that another screen covers reports no visible rows.
  look();
  // Places 2 to 4 reach into page 1, which is older than the first page, so `catchUp` asks for
  // that page alone.
  look('3', '5');
  await answer(['2', '3']);
  look('1', '2');
  await expectList([1], ['0', '1', '2', '3', '5']);

  look('0');
  change();
  await answer(['0', '1']);
  look('5');
  // This loses the renewal of page 2, which makes the hook reload the list. The next one loses
  // page 0 of that reload, and only then does the list show a failure.
  await answer();
  await answer();
  await waitFor(() => expect(list().hasFailed).toBe(true));
  await expectList([0, 2, 0], ['0', '1', '2', '3', '5']);
  act(() => list().onRetry());
  await answer(['0', '1']);
  await answer(['5', '6']);
  await waitFor(() => expect(list().hasFailed).toBe(false));
  await expectList([0, 2], ['0', '1', '2', '3', '5', '6']);
});

test('a page that comes into sight because of what was added above is asked for before the list is scrolled', async () => {
  const { answer, client, ids, look, reachEnd } = openList('shop', 4);
  for (const rows of [
    ['1', '2'],
    ['3', '4'],
    ['5', '6'],
    ['7', '8'],
  ]) {
    await answer(rows);
    await waitFor(() => expect(ids()).toContain(rows[0]));
    reachEnd();
  }
  look('5', '6');
  act(() => void client.invalidateQueries({ queryKey: ['things', 'list'] }));
  await answer(['0', '1']);
  // Places 4 and 5 stay in sight. Page 1 loses row 4 to the newer page 2, so the pages now end
  // after 2, 3, 5 and 7 rows, and place 5 belongs to the outdated page 3.
  await answer(['4', '5']);
  // Row 7 now follows row 5 on the screen.
  await answer(['6', '7']);
  await waitFor(() => expect(ids()).toEqual(['0', '1', '3', '4', '5', '6', '7']));
});

test('a late answer for other filters is not shown under those at hand', async () => {
  const { asked, answer, ids, rerender } = openList();
  rerender({ filter: 'PAID' });
  expect(asked.map(({ filter }) => filter)).toEqual(['ALL', 'PAID']);
  await answer(['paid']);
  // The filter is part of the query key, so this reply is stored apart from the list at hand.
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
  // The wish for more is kept, but the effect holds it back while `hasFailed`; page 1 follows once
  // the retry succeeds.
  reachEnd();
  expect(ids()).toEqual(['1']);
  expect(asked).toHaveLength(2);
  act(() => list().onRetry());
  await answer(['1']);
  await waitFor(() => expect(asked.map(({ page }) => page)).toEqual([0, 0, 0, 1]));
});

test('a list without an owner asks for nothing, even when it is reloaded by hand', async () => {
  const { asked, list } = openList('');
  // Can be awaited, since `refetch` asks for nothing without an owner and ends by itself.
  await act(() => list().onRefresh());
  expect(asked).toEqual([]);
  expect(list().isLoading).toBe(false);
});

test.each<[Parameters<typeof createSortString>, expected: string]>([
  [['OLDEST'], '&sortBy=createDate&order=asc'],
  [['PRICE_LOWEST', 'unitPrice'], '&sortBy=unitPrice&order=asc'],
  [['AMOUNT_HIGHEST', 'amount'], '&sortBy=amount&order=desc'],
  [[undefined], '&sortBy=createDate&order=desc'],
])('the order %p is asked for as %s', (sorting, expected) => {
  expect(createSortString(...sorting)).toBe(expected);
});
