import { useQuery } from '@tanstack/react-query';

/** Reads a report on the books. Any document changes it, so that it is read anew whenever it is opened. */
export function useBookReport<Data>(queryKey: readonly unknown[], isEnabled: boolean, load: () => Promise<Data>) {
  const { data, isFetching, error, refetch } = useQuery({
    queryKey,
    enabled: isEnabled,
    queryFn: load,
    staleTime: 0,
    // What is being read keeps its place.
    refetchOnWindowFocus: false,
    refetchOnReconnect: ({ state }) => state.status === 'error',
  });
  return { data, isFetching, hasFailed: error !== null && !isFetching, error, refetch };
}
