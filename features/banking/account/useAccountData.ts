import { useQuery } from '@tanstack/react-query';
import { appQueryClient } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import { bankKey, bankReadRules } from '@/features/banking/shared/connection/bankQuery';
import { fetchUserBanks } from '@/features/banking/shared/connection/fetchUserBanks';
import { isKnown } from '@/features/banking/shared/deposits/isKnown';
import { useRefresh } from '@/ui/lists/useRefresh';
import { loadAccount } from './loadAccount';
import { AnotherCustomer } from './replaceConnection';

/**
 * Has deposits and cards loaded whenever the screen is in front and they aren't there, or something was done at the bank
 * since. Tells how it stands with those that the screen shows. For observers.
 */
export function useAccountData(shown: 'deposits' | 'cards') {
  const isLoaded = isKnown(shown);
  const { isFetching, isPending, isError, error, refetch } = useQuery({
    queryKey: bankKey('account'),
    queryFn: () => loadAccount(),
    enabled: !isKnown('cards'),
    ...bankReadRules,
    staleTime: 0,
    gcTime: 0,
  });
  const refresh = useRefresh(async () => {
    // A manager may have ended the connection since.
    await fetchUserBanks();
    businessStore.updateHasFetchedBankDataBefore(false);
    await refetch({ cancelRefetch: false });
    await appQueryClient.invalidateQueries({ queryKey: bankKey('recentStatement') });
  });
  return {
    /** Nothing is loaded yet, or what was loaded is out of date. */
    isLoading: !isLoaded && !refresh.refreshing && (isFetching || isPending),
    failure: !isLoaded && isError ? error.message : undefined,
    /** Of a customer who isn't the one that the business is connected to. */
    foreignDeposits: !isLoaded && error instanceof AnotherCustomer ? error.deposits : undefined,
    retry: () => void refetch({ cancelRefetch: false }),
    refresh,
  };
}
