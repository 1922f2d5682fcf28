import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { businessStore } from '@/core/stores/business';
import { loadAccount } from '@/features/banking/account/loadAccount';
import { bankKey, bankReadRules } from '@/features/banking/shared/connection/bankQuery';

/**
 * For pages that show what is in deposits or cards. As soon as something may have been done at the bank the old balances
 * are hidden, which would say that no money has left, and read anew while the page is in front. For observers.
 */
export function useBalances() {
  const isFocused = useIsFocused();
  const isKnown = businessStore.hasFetchedBankDataBefore;
  const { isFetching, isError, error, refetch } = useQuery({
    queryKey: bankKey('balances'),
    queryFn: () => loadAccount({ keepsDeposits: true }),
    enabled: isFocused && !isKnown,
    ...bankReadRules,
    staleTime: 0,
    gcTime: 0,
  });
  return {
    /** A balance that was read, if it still holds. */
    known: (balance: number | undefined) => (isKnown ? balance : undefined),
    isLoading: !isKnown && isFetching,
    failure: !isKnown && isError && !isFetching ? error.message : undefined,
    retry: () => void refetch(),
  };
}
