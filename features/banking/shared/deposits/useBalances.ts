import { useQuery } from '@tanstack/react-query';
import { loadAccount } from '@/features/banking/account/loadAccount';
import { bankKey, bankReadRules } from '@/features/banking/shared/connection/bankQuery';
import { isKnown } from './isKnown';

/**
 * For pages that show deposits or cards. As soon as something may have been done at the bank the old balances are hidden,
 * which would say that no money has left, and read anew while the page is in front. `isLoading` and `failure` are those of
 * the list that is asked for: cards that were refused don't matter to a page of deposits. For observers.
 */
export function useBalances(list: 'deposits' | 'cards' = 'deposits', isNeeded = true) {
  const isMissing = isNeeded && !isKnown(list);
  const { isFetching, isError, error, refetch } = useQuery({
    queryKey: bankKey('balances'),
    queryFn: () => loadAccount({ keepsDeposits: true }),
    enabled: isMissing,
    ...bankReadRules,
    staleTime: 0,
    gcTime: 0,
  });
  return {
    /** A balance that was read, if it still holds. */
    known: (balance: number | undefined) => (isMissing ? undefined : balance),
    isLoading: isMissing && isFetching,
    failure: isMissing && isError && !isFetching ? error.message : undefined,
    retry: () => void refetch(),
  };
}
