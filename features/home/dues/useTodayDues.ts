/*
 * Fetches the counts of today's dues for the home widget. Business and day are both part of the
 * query key, so changing either starts another query, and a late answer lands under its old key.
 */
import { useQuery } from '@tanstack/react-query';
import { getDateDueCounts, type DateDueCounts } from '@/api/home';
import { readAtOpening } from '@/core/queryClient';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { useToday } from '@/features/home/shared/useToday';

/** How many records of each kind fall due today in the selected business. */
export function useTodayDues() {
  const today = useToday();
  const { hasSelectedBusiness, selectedBusinessId } = businessStore;
  const { data, isFetching, isError, refetch } = useQuery({
    queryKey: [selectedBusinessId, 'dateDueCounts', today],
    // A query function may not return undefined, so an answer without data becomes an empty
    // object.
    queryFn: async (): Promise<DateDueCounts> =>
      (await expectSuccess(getDateDueCounts(selectedBusinessId, today))).data ?? {},
    enabled: hasSelectedBusiness,
    ...readAtOpening,
  });
  return { counts: data ?? {}, isFetching, hasFailed: isError, retry: () => void refetch({ cancelRefetch: false }) };
}
