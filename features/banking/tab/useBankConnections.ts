import { useState } from 'react';
import { useQuery } from '@tanstack/react-query';
import { businessStore } from '@/core/stores/business';
import { bankReadRules } from '@/features/banking/shared/bankQuery';
import { fetchUserBanks } from '@/features/banking/shared/fetchUserBanks';
import { bankSession } from '@/session/bankSession';

/** Has the connections loaded when the tab opens without them. What else has loaded them serves as well. For observers. */
export function useBankConnections() {
  const { selectedBusinessId, hasSelectedBusiness } = businessStore;
  const [isMissing] = useState(
    () => bankSession.state.bankAccounts.length === 0 || !businessStore.selectedBankDetailsObj.cif,
  );
  const { isFetching, isError, refetch } = useQuery({
    queryKey: ['bankConnections', selectedBusinessId],
    enabled: isMissing && hasSelectedBusiness,
    queryFn: async () => {
      if (!(await fetchUserBanks())) throw new Error('problem');
      return true;
    },
    staleTime: 0,
    gcTime: 0,
    ...bankReadRules,
  });
  return {
    isLoading: isFetching,
    hasFailed: isError && bankSession.state.bankAccounts.length === 0,
    reload: () => void refetch(),
  };
}
