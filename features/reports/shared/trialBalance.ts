import { useQuery } from '@tanstack/react-query';
import { getTrialBalanceSheet } from '@/api/accountingReports';
import { expectSuccess } from '@/core/request/apiRequest';

/** The chart of a year with what stands on each of its nodes. `query` is as for `getTrialBalanceSheet`. */
export function useTrialBalance(companyId: string, fyId: string, query = '') {
  const { data, isFetching, error, refetch } = useQuery({
    queryKey: ['trialBalance', companyId, fyId, query],
    enabled: Boolean(companyId && fyId),
    queryFn: async () =>
      (await expectSuccess(getTrialBalanceSheet(companyId, fyId, query))).itemInfo?.generalTypes ?? [],
    // Any document changes it.
    staleTime: 0,
    refetchOnWindowFocus: false,
  });
  return {
    generalTypes: data,
    isLoading: isFetching && !data,
    hasFailed: error !== null && !isFetching,
    error,
    refetch,
  };
}
