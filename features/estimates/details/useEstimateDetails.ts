import { useQuery } from '@tanstack/react-query';
import type { Estimate } from '@/api/estimates';
import { businessStore } from '@/core/stores/business';
import { useOutdatedLists } from '@/features/documents/details/useOutdatedLists';
import { estimateQuery } from '@/features/estimates/shared/estimateQueries';

/** An estimate as the opener of its page has it, and then as the server does. For observers. */
export function useEstimateDetails(opened: Estimate) {
  const { data, error, isFetching, refetch } = useQuery({
    ...estimateQuery(businessStore.selectedBusinessId, opened._id),
    staleTime: 0,
    gcTime: 0,
    refetchOnWindowFocus: false,
  });
  useOutdatedLists('estimates', opened._id, data ?? undefined, error?.message);
  return {
    estimate: data ?? opened,
    /** Only the server knows them. */
    comments: data ? (data.comments ?? []) : undefined,
    isLoading: isFetching,
    reload: refetch,
  };
}
