import { useEffect, useMemo, useRef } from 'react';
import { useInfiniteQuery, useQueryClient, type InfiniteData } from '@tanstack/react-query';
import { useRefresh } from './useRefresh';

/**
 * What a list holds, whose it is, as a rule the business's id, and all else that its answer depends on: filters, order.
 * A list without an owner waits for one. A change marks all lists of its kind stale by the first two parts.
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
}

interface PagedListOptions<Row, Summary> {
  queryKey: PagedListKey;
  /** Asks for a page; the first one is 0. */
  loadPage: (page: number) => Promise<PageReply<Row, Summary> | undefined>;
  /** Hears of a list that the server says it doesn't have. The list itself shows every failure. */
  onError?: (error: PageError) => void;
  /** What tells rows apart that have no `_id`: a function from outside of the component. */
  idOf?: (row: Row) => string | undefined;
  /** Rows of an earlier time, shown until the first page comes. */
  earlierRows?: Row[];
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

async function readPage<Row, Summary>(
  asked: Promise<PageReply<Row, Summary> | undefined>,
): Promise<Page<Row, Summary>> {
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
  return { rows: data ?? items ?? [], totalCount, totalPages, summary };
}

/** A record that was added meanwhile moves the others on, so that a page may begin with the last row of the one before. */
function joinPages<Row>(pages: Page<Row>[], idOf: (row: Row) => string | undefined): Row[] {
  const seen = new Set<string>();
  return pages.flatMap(({ rows }) =>
    rows.filter((row) => {
      const id = idOf(row);
      if (id === undefined) return true;
      const isNew = !seen.has(id);
      seen.add(id);
      return isNew;
    }),
  );
}

/** What `usePagedList` asks the cache for; also for whoever loads a first page before its list is shown. */
export const pagedQuery = <Row, Summary>({
  queryKey,
  loadPage,
  staleTime = 300_000,
}: Pick<PagedListOptions<Row, Summary>, 'queryKey' | 'loadPage' | 'staleTime'>) => ({
  queryKey,
  queryFn: ({ pageParam }: { pageParam: number }) => readPage(loadPage(pageParam)),
  initialPageParam: 0,
  getNextPageParam: ({ totalPages }: Page<Row>, _pages: unknown, page: number) =>
    page < totalPages - 1 ? page + 1 : undefined,
  staleTime,
});

const idOfRecord = (row: unknown) => (row as { _id?: string })._id;

/**
 * A list that the server gives page by page. `listProps` are all that `List` needs to show it: its rows, waiting, a
 * failure with "try again", the next page when the end comes near, and reloading.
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
  earlierRows,
}: PagedListOptions<Row, Summary>) {
  const {
    data,
    error,
    hasNextPage,
    isFetching,
    isFetchingNextPage,
    isFetchNextPageError: hasMoreFailed,
    fetchNextPage,
    refetch,
  } = useInfiniteQuery<Page<Row, Summary>, PageError, InfiniteData<Page<Row, Summary>, number>, PagedListKey, number>({
    ...pagedQuery({ queryKey, loadPage, staleTime }),
    enabled: queryKey[2] !== '',
    initialData: earlierRows?.length
      ? { pages: [{ rows: earlierRows, totalCount: 0, totalPages: 0 }], pageParams: [0] }
      : undefined,
    initialDataUpdatedAt: 0,
    gcTime,
    refetchOnWindowFocus,
    refetchOnReconnect,
    retry: (failures, { status, message }) => failures < retries && status !== 404 && !saysNotFound(message),
    meta: {
      onError: (failure: unknown) => {
        if (failure instanceof PageError && failure.isAnswered && failure.status === 404) onError?.(failure);
      },
    },
  });
  const rows = useMemo(() => joinPages(data?.pages ?? [], idOf), [data, idOf]);
  const isReloading = isFetching && !isFetchingNextPage;
  const hasFailed = error !== null && !isReloading && !hasMoreFailed;

  // A list tells only once that its end came near: the next page waits until the ones before it are up to date.
  const wantsMore = useRef(false);
  const loadMore = () => void fetchNextPage({ cancelRefetch: false });
  useEffect(() => {
    if (isFetching || hasFailed || !wantsMore.current) return;
    wantsMore.current = false;
    if (hasNextPage) void fetchNextPage({ cancelRefetch: false });
  }, [isFetching, hasFailed, hasNextPage, fetchNextPage]);
  const onEndReached = () => {
    if (isReloading || hasFailed) wantsMore.current = rows.length > 0;
    else if (hasNextPage && !isFetching && !hasMoreFailed) loadMore();
  };

  const client = useQueryClient();
  /** From the first page on: the others come again when they are scrolled to. */
  const reload = () => {
    client.setQueryData<InfiniteData<Page<Row>, number>>(
      queryKey,
      (held) => held && { pages: held.pages.slice(0, 1), pageParams: held.pageParams.slice(0, 1) },
    );
    return refetch();
  };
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
    reload,
    listProps: {
      data: rows,
      keyExtractor: (row: Row, index: number) => idOf(row) ?? String(index),
      isLoading: isEmpty && isReloading,
      hasFailed,
      failure: error?.message,
      onRetry: () => void reload(),
      isLoadingMore: isFetchingNextPage,
      hasMoreFailed,
      onRetryMore: loadMore,
      onEndReached,
      ...useRefresh(reload),
    },
  };
}
