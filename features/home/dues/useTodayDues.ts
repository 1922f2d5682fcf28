import { useCallback, useEffect } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { getDateDueCounts, type DateDueCounts } from '@/api/home';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { useToday } from '@/features/home/shared/useToday';

/**
 * How many records of each kind fall due today in the selected business. They are asked for when a business or a day
 * is new, and whenever the store's flag is up; a good answer takes it down.
 */
export function useTodayDues(shouldFetchTodayInvoice: boolean) {
  const today = useToday();
  const { hasSelectedBusiness, selectedBusinessId } = businessStore;
  const { data, isFetching, isSuccess, isError, refetch } = useQuery({
    queryKey: [selectedBusinessId, 'dateDueCounts', today],
    queryFn: async (): Promise<DateDueCounts> =>
      (await expectSuccess(getDateDueCounts(selectedBusinessId, today))).data ?? {},
    staleTime: 0,
    enabled: ({ state }) => hasSelectedBusiness && (shouldFetchTodayInvoice || !state.data),
  });

  // The counts may have changed while another screen was in this place.
  useEffect(() => businessStore.updateShouldFetchTodayInvoice(true), []);
  useEffect(() => {
    if (shouldFetchTodayInvoice && isSuccess && !isFetching) businessStore.updateShouldFetchTodayInvoice(false);
  }, [shouldFetchTodayInvoice, isSuccess, isFetching]);

  const retry = useCallback(() => {
    if (businessStore.shouldFetchTodayInvoice && businessStore.hasSelectedBusiness)
      void refetch({ cancelRefetch: false });
  }, [refetch]);
  useFocusEffect(retry);

  return { counts: data ?? {}, isFetching, hasFailed: isError, retry };
}
