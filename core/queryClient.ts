import { QueryCache, QueryClient } from '@tanstack/react-query';

/** The one cache of server data. */
export const appQueryClient = new QueryClient({
  // A query may carry `meta.onError`, called once when its last retry has failed.
  queryCache: new QueryCache({
    onError: (error, query) => (query.meta?.onError as ((error: unknown) => void) | undefined)?.(error),
  }),
  defaultOptions: {
    queries: {
      retry: 1,
      retryDelay: (retries) => Math.min(1000 * 2 ** retries, 30_000),
      staleTime: 30_000,
      gcTime: 120_000,
      refetchOnMount: true,
      refetchOnWindowFocus: true,
      refetchOnReconnect: true,
      refetchInterval: false,
      throwOnError: false,
      // Without a network a request fails at once, so that screens say so. By itself the cache would hold it back
      // and send it whenever the network returns, long after the user has given up.
      networkMode: 'always',
    },
    mutations: { retry: 0, throwOnError: false, networkMode: 'always' },
  },
});

/** The first part of every key under which a piece of a chart of accounts is cached. */
export const COA_QUERY_KEY = 'coa';

export function clearAllCoaCacheGlobally(): void {
  appQueryClient.removeQueries({ queryKey: [COA_QUERY_KEY] });
}
