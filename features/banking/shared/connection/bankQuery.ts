import { expectSuccess, type ApiEnvelope } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';

/**
 * How every read of the bank is asked for: never again by itself, as each try may show the user a fingerprint prompt or
 * end the session. For lists that come page by page, too.
 */
export const bankReadRules = { retry: false, refetchOnWindowFocus: false, refetchOnReconnect: false } as const;

/**
 * The cache key for data that were read from the bank for the selected business. They are removed with the bank
 * session.
 */
export const bankKey = (...key: readonly unknown[]) => ['bank', businessStore.selectedBusinessId, ...key] as const;

/**
 * A read of the bank for `useQuery`. The key names all that the answer depends on:
 *
 *     useQuery({
 *       ...bankQuery(['statement', depositNumber, filters], () => getDepositStatement(bankId, depositNumber, 0, filters)),
 *       select: ({ data }) => data?.result?.statementBeans ?? [],
 *     });
 */
export const bankQuery = <P>(key: readonly unknown[], read: () => Promise<ApiEnvelope<P> | undefined>) => ({
  queryKey: bankKey(...key),
  queryFn: () => expectSuccess(read()),
  ...bankReadRules,
});
