import { useState } from 'react';
import { useQuery } from '@tanstack/react-query';
import { businessStore } from '@/core/stores/business';
import { bankReadRules } from '@/features/banking/shared/connection/bankQuery';
import { fetchUserBanks } from '@/features/banking/shared/connection/fetchUserBanks';
import { bankSession } from '@/session/bankSession';

/** Loads the connections if the tab opens without them. It doesn't matter who has loaded them. For observers. */
export function useBankConnections() {
  const { selectedBusinessId, hasSelectedBusiness } = businessStore;
  /** The business whose connections were already loaded. */
  const [loadedFor, setLoadedFor] = useState(() =>
    bankSession.state.bankAccounts.length > 0 && businessStore.selectedBankDetailsObj.cif ? selectedBusinessId : '',
  );
  // Selecting another business drops them, also for the way back.
  if (loadedFor && loadedFor !== selectedBusinessId) setLoadedFor('');
  const { isFetching, isError, refetch } = useQuery({
    queryKey: ['bankConnections', selectedBusinessId],
    enabled: hasSelectedBusiness && !loadedFor,
    queryFn: async () => {
      if (!(await fetchUserBanks())) throw new Error('problem');
      return true;
    },
    staleTime: 'static',
    gcTime: 0,
    ...bankReadRules,
  });
  return {
    isLoading: isFetching,
    hasFailed: isError && bankSession.state.bankAccounts.length === 0,
    reload: () => void refetch(),
  };
}
