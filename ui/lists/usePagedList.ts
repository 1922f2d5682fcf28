import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import {
  hashKey,
  useInfiniteQuery,
  useQueryClient,
  type InfiniteData,
  type QueryFunctionContext,
  type RefetchOptions,
} from '@tanstack/react-query';
import type { ViewToken } from 'react-native';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useRefresh } from './useRefresh';

/**
 * What a list holds, whose it is, as a rule the business's id, and all else that its answer depends on: filters, order.
 * A list without an owner waits for one.
 */
export type PagedListKey = readonly [kind: string, list: 'list', ownerId: string, query?: object];

/** What the operations that list records answer. */
interface PageReply<Row, Summary> {
  success?: boolean;
  message?: string;
  error?: string;
  status?: number;
  statusCode?: number;
  totalCount?: number;
  totalPages?: number;
  data?: Row[];
  items?: Row[];
  /** Some hold their page one step deeper. */
  itemInfo?: PageInfo<Row> | object;
  /** What the first page tells of the whole list, such as its total. */
  summary?: Summary;
}

interface PageInfo<Row> {
  items: Row[];
  totalPages: number;
}

export interface Page<Row, Summary = unknown> {
  rows: Row[];
  summary?: Summary;
  totalCount: number;
  totalPages: number;
  /** Grows with each request, so that pages from before the latest first page count as out of date. */
  turn: number;
}

interface PagedListOptions<Row, Summary> {
  queryKey: PagedListKey;
  /** Asks for a page; the first one is 0. */
  loadPage: (page: number) => Promise<PageReply<Row, Summary> | undefined>;
  /** Called when the server says that this list doesn't exist. Other failures show in the list. */
  onError?: (error: PageError) => void;
  /** What tells rows apart that have no `_id`: a function from outside of the component. */
  idOf?: (row: Row) => string | undefined;
  /** How often a page is asked for again by itself when it fails. */
  retries?: number;
  /** Whether the list is asked for again by itself when the network is back. */
  refetchOnReconnect?: boolean;
  /** Whether a list that has grown old is asked for again when the app comes to the front. */
  refetchOnWindowFocus?: boolean;
  staleTime?: number;
  gcTime?: number;
}

/** Its message is a text key or a text of the server: `t` makes it fit to be shown. */
export class PageError extends Error {
  constructor(
    message: string,
    readonly status?: number,
    /** False when there was no readable reply. */
    readonly isAnswered = true,
  ) {
    super(message);
  }
}

const saysNotFound = (message: string) => /404|not found/i.test(message);

/** A next page that comes sooner needs no sign that it is awaited. */
const PATIENCE_MS = 300;

let turns = 0;

async function readPage<Row, Summary>(
  asked: Promise<PageReply<Row, Summary> | undefined>,
): Promise<Page<Row, Summary>> {
  turns += 1;
  const turn = turns;
  const reply = await asked;
  if (!reply) throw new PageError('problem', 404, false);
  if (!reply.success) {
    const message = reply.message || reply.error || 'problem';
    throw new PageError(message, reply.status ?? reply.statusCode ?? (saysNotFound(message) ? 404 : undefined));
  }
  const { itemInfo, summary } = reply;
  const {
    data,
    items,
    totalCount = 0,
    totalPages = 0,
  } = itemInfo && 'items' in itemInfo ? { ...reply, ...itemInfo } : reply;
  return { rows: data ?? items ?? [], totalCount, totalPages, summary, turn };
}

/**
 * Records move between pages when others are added, removed or changed, so two pages may hold the same one. The page
 * that was loaded last is right.
 */
function joinPages<Row>(pages: Page<Row>[], idOf: (row: Row) => string | undefined): Row[][] {
  const seen = new Set<string>();
  const isNew = (row: Row) => {
    const id = idOf(row);
    return id === undefined || (!seen.has(id) && Boolean(seen.add(id)));
  };
  const newestFirst = [...pages].sort((one, other) => other.turn - one.turn);
  const rowsOf = new Map(newestFirst.map((page) => [page, page.rows.filter(isNew)]));
  return pages.map((page) => rowsOf.get(page)!);
}

/** The pages of a list as the cache holds them. */
type Held<Row, Summary> = InfiniteData<Page<Row, Summary>, number>;

/**
 * The cache options of `usePagedList`, also for loading a first page before its list is shown. When the list is
 * reloaded, only its first page and those in sight are. The others stay as they are, marked as out of date.
 */
export const pagedQuery = <Row, Summary>(
  {
    queryKey,
    loadPage,
    staleTime = 300_000,
  }: Pick<PagedListOptions<Row, Summary>, 'queryKey' | 'loadPage' | 'staleTime'>,
  isInSight: (page: number) => boolean = () => false,
) => ({
  queryKey,
  queryFn: ({ pageParam: page, client }: QueryFunctionContext<PagedListKey, number>) => {
    const held = page === 0 || isInSight(page) ? undefined : client.getQueryData<Held<Row, Summary>>(queryKey);
    return held?.pages[page] ?? readPage(loadPage(page));
  },
  initialPageParam: 0,
  getNextPageParam: ({ totalPages }: Page<Row>, _pages: unknown, page: number) =>
    page < totalPages - 1 ? page + 1 : undefined,
  staleTime,
});

const idOfRecord = (row: unknown) => (row as { _id?: string })._id;

/**
 * A list that the server gives page by page. `listProps` holds all that `List` needs: the rows, waiting, a failure with
 * "try again", the next page near the end, and reloading. Pages that are out of date are loaded again once they are in
 * sight, so the user keeps their place however far they have scrolled.
 */
export function usePagedList<Row, Summary = undefined>({
  queryKey,
  loadPage,
  onError,
  retries = 2,
  refetchOnReconnect = true,
  refetchOnWindowFocus = false,
  staleTime,
  gcTime = 600_000,
  idOf = idOfRecord,
}: PagedListOptions<Row, Summary>) {
  /**
   * The first and last visible row, kept also while another screen covers them. The list reports them only when it is
   * scrolled, so rows that come or go above can move another page into view.
   */
  const sight = useRef([0, 0]);
  /** How many rows each page and those before it have. */
  const ends = useRef<number[]>([]);
  const isInSight = useLatestCallback(
    (page: number) => (ends.current[page - 1] ?? 0) <= sight.current[1] && ends.current[page] > sight.current[0],
  );
  const {
    data,
    error,
    hasNextPage,
    isLoading: isFirstLoading,
    isRefetching,
    isFetchNextPageError: hasMoreFailed,
    fetchNextPage,
    refetch: reload,
  } = useInfiniteQuery<Page<Row, Summary>, PageError, Held<Row, Summary>, PagedListKey, number>({
    ...pagedQuery({ queryKey, loadPage, staleTime }, isInSight),
    enabled: queryKey[2] !== '',
    gcTime,
    refetchOnWindowFocus,
    refetchOnReconnect,
    // A refusal would only be repeated.
    retry: (failures, { status = 0, message }) => failures < retries && status >= 500 && !saysNotFound(message),
    meta: {
      onError: (failure: unknown) => {
        if (failure instanceof PageError && failure.isAnswered && failure.status === 404) onError?.(failure);
      },
    },
  });
  // The query's own would also ask for a list that waits for its owner.
  const refetch = useLatestCallback(async (options?: RefetchOptions) => {
    if (queryKey[2] !== '') await reload(options);
  });
  const rowsOfPages = useMemo(() => joinPages(data?.pages ?? [], idOf), [data, idOf]);
  const rows = useMemo(() => rowsOfPages.flat(), [rowsOfPages]);
  useLayoutEffect(() => {
    let end = 0;
    ends.current = rowsOfPages.map(({ length }) => (end += length));
  }, [rowsOfPages]);
  // `isFetchingNextPage` isn't read here: it would redraw the list during each scroll.
  const isReloading = isFirstLoading || isRefetching;
  const hasFailed = error !== null && !isReloading && !hasMoreFailed;

  // A list reports its end only once. If earlier pages are being renewed, the next page is loaded after them.
  const wantsMore = useRef(false);
  /** The key of the list whose next page takes long. */
  const [awaited, setAwaited] = useState('');
  const loadMore = useLatestCallback(async () => {
    const wait = setTimeout(setAwaited, PATIENCE_MS, hashKey(queryKey));
    await fetchNextPage({ cancelRefetch: false });
    clearTimeout(wait);
    setAwaited('');
  });
  useEffect(() => {
    if (isReloading || hasFailed || !wantsMore.current) return;
    wantsMore.current = false;
    if (hasNextPage) void loadMore();
  }, [isReloading, hasFailed, hasNextPage, loadMore]);
  const onEndReached = () => {
    // The pages may be out of date, so this may not be the end.
    if (isReloading || hasFailed || !hasNextPage) wantsMore.current = rows.length > 0;
    else if (!hasMoreFailed) void loadMore();
  };

  const client = useQueryClient();
  const settledPages = isReloading || hasFailed ? undefined : data?.pages;
  const isCatchingUp = useRef(false);
  /** Renews a page in sight that the last reload left out. */
  const catchUp = useLatestCallback(async (pages: Page<Row>[] = []) => {
    const page = pages.findIndex(({ turn }, place) => isInSight(place) && turn < pages[0].turn);
    // A request that is under way would overwrite the renewed page with the old one.
    if (page === -1 || isCatchingUp.current || client.isFetching({ queryKey, exact: true })) return;
    isCatchingUp.current = true;
    const renewed = await readPage<Row, Summary>(loadPage(page)).catch(() => undefined);
    isCatchingUp.current = false;
    const renew = (held: Page<Row, Summary>, place: number) =>
      renewed && place === page && renewed.turn > held.turn ? renewed : held;
    // If the page can't be loaded, a reload of the list shows the failure as usual.
    if (!renewed) void refetch();
    else {
      client.setQueryData<Held<Row, Summary>>(
        queryKey,
        (held) => held && { ...held, pages: held.pages.map(renew) },
        // Keeps the list's age, as only one page is new.
        { updatedAt: client.getQueryState(queryKey)?.dataUpdatedAt },
      );
    }
  });
  useEffect(() => void catchUp(settledPages), [catchUp, settledPages]);
  const onViewableItemsChanged = useLatestCallback(({ viewableItems }: { viewableItems: ViewToken<unknown>[] }) => {
    const places = viewableItems.flatMap(({ index }) => index ?? []);
    // A list that another screen covers may report no visible rows.
    if (places.length === 0) return;
    sight.current = [Math.min(...places), Math.max(...places)];
    void catchUp(settledPages);
  });

  const isEmpty = rows.length === 0;
  return {
    rows,
    totalCount: data?.pages[0]?.totalCount ?? 0,
    summary: data?.pages[0]?.summary,
    /** The rows are on their way and there are none to show yet. */
    isLoading: isEmpty && isReloading,
    isReloading,
    error,
    refetch,
    hasNextPage,
    listProps: {
      data: rows,
      keyExtractor: (row: Row, index: number) => idOf(row) ?? String(index),
      isLoading: isEmpty && isReloading,
      hasFailed,
      failure: error?.message,
      onRetry: () => void refetch(),
      isLoadingMore: awaited === hashKey(queryKey),
      hasMoreFailed,
      onRetryMore: () => void loadMore(),
      onEndReached,
      onViewableItemsChanged,
      ...useRefresh(refetch),
    },
  };
}
