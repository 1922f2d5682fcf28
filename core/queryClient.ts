import { MutationCache, QueryCache, QueryClient, type Query } from '@tanstack/react-query';
import { unlessRefused } from './request/refusals';

/** The one cache of server data. */
export const appQueryClient = new QueryClient({
  // A query may carry `meta.onError`, called once when its last retry has failed.
  queryCache: new QueryCache({
    onError: (error, query) => {
      // What the user may not read any more goes from the screen, too.
      if ((error.cause as { statusCode?: number } | undefined)?.statusCode === 403) query.setState({ data: undefined });
      (query.meta?.onError as ((error: unknown) => void) | undefined)?.(error);
    },
  }),
  mutationCache: new MutationCache({ onSettled: recordsChanged }),
  defaultOptions: {
    queries: {
      retry: unlessRefused(1),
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

/** What only pages of their own change, which read it again themselves: the bank's data, and how the business is set up. */
const apart: readonly unknown[] = ['bank', 'coa', 'financialYears', 'staff'];
const isRecord = ({ queryKey }: Query) => !apart.includes(queryKey[0]);
const isStale = (query: Query) => isRecord(query) && query.state.isInvalidated;

/** What the user has begun, such as a save, and isn't over yet. */
let actions = 0;
/** A form that has made a change closes at the end of its action, and needs nothing any more. */
const CLOSING_MS = 100;

const readSoon = () =>
  setTimeout(() => {
    if (actions > 0) return;
    void appQueryClient.refetchQueries({ type: 'active', predicate: isStale }, { cancelRefetch: false });
  }, CLOSING_MS);

/** Has what its changes make out of date read once it is over. */
export async function asAction<T>(action: () => Promise<T>): Promise<T> {
  actions += 1;
  try {
    return await action();
  } finally {
    actions -= 1;
    readSoon();
  }
}

/**
 * After any change all records are out of date: what is on the screen is read again, and all else once it is shown. Nobody has to
 * know which lists show what. It runs by itself after each mutation, also after one that has failed: that may have been made all
 * the same, or refused because a list is out of date.
 */
export function recordsChanged(): void {
  void appQueryClient.invalidateQueries({ predicate: isRecord, refetchType: 'none' });
  // What is just being read may still be as it was before.
  void appQueryClient.refetchQueries({ type: 'active', fetchStatus: 'fetching', predicate: isStale });
  readSoon();
}

/**
 * For what is read whenever its page opens, and then only after a change: whoever comes back to it finds their place. With a
 * `staleTime` of 0 it is also read whenever they come back.
 */
export const readAtOpening = { staleTime: Infinity, refetchOnMount: 'always' } as const;

const ofYear =
  (...kind: string[]) =>
  (companyId: string, fyId: string) =>
    ['coa', ...kind, companyId, fyId] as const;

/** What is cached of the chart of accounts of a business's financial year. */
export const coaKeys = {
  all: ['coa'] as const,
  json: () => ['coa', 'json'] as const,
  jsonFor: ofYear('json'),
  health: () => ['coa', 'postingHealth'] as const,
  healthFor: ofYear('postingHealth'),
  resolved: () => ['coa', 'resolved-posting-paths'] as const,
  resolvedFor: ofYear('resolved-posting-paths'),
  eligibilityFor: ofYear('replace-eligibility'),
  defaults: () => ['coa', 'coa-defaults'] as const,
  defaultExpenseFromFor: ofYear('coa-defaults', 'default-expense-from'),
  defaultExpenseToFor: ofYear('coa-defaults', 'default-expense-to'),
  defaultIncomeFromFor: ofYear('coa-defaults', 'default-income-from'),
  defaultIncomeToFor: ofYear('coa-defaults', 'default-income-to'),
  quickAccountsFor: ofYear('coa-defaults', 'quick-accounts'),
};

/** For whoever selects another business. */
export function clearAllCoaCacheGlobally(): void {
  appQueryClient.removeQueries({ queryKey: coaKeys.all });
}
