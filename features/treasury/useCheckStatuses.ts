import { useQuery } from '@tanstack/react-query';
import { getCheckStatuses, type Check, type CheckStatus } from '@/api/checks';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';

/**
 * All that a cheque of this type can come to. The store keeps the list for as long as the app runs: it is the same for
 * all businesses. Call it inside an observer.
 */
export function useCheckStatuses(type: Check['type']) {
  const isReceived = type === 'RECEIVED';
  const statuses = (isReceived ? businessStore.checkReceivedStatus : businessStore.checkIssuedStatus) as CheckStatus[];
  const { isLoading, error, refetch } = useQuery({
    queryKey: ['checkStatuses', type],
    enabled: statuses.length === 0,
    queryFn: async () => {
      const { itemInfo = [] } = await expectSuccess(getCheckStatuses(isReceived ? 'received' : 'issued'));
      if (isReceived) businessStore.updateCheckReceivedStatus(itemInfo);
      else businessStore.updateCheckIssuedStatus(itemInfo);
      return true;
    },
    staleTime: 0,
    refetchOnWindowFocus: false,
  });
  return { statuses, isLoading, error, refetch };
}
