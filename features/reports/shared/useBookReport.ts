import { useQuery } from '@tanstack/react-query';

/** Reads the rows of a report on the books. Any document changes them, so that they are read anew whenever it is opened. */
export function useBookReport<Row>(
  queryKey: readonly unknown[],
  isEnabled: boolean,
  load: () => Promise<Row[] | undefined>,
) {
  const { data, isFetching, error, refetch } = useQuery({
    queryKey,
    enabled: isEnabled,
    queryFn: async () => {
      const rows = await load();
      // An answer without them isn't an empty report.
      if (!Array.isArray(rows)) throw new Error('problem');
      return rows;
    },
    staleTime: 0,
    // What is being read keeps its place.
    refetchOnWindowFocus: false,
    refetchOnReconnect: ({ state }) => state.status === 'error',
  });
  return { data, isFetching, hasFailed: error !== null && !isFetching, error, refetch };
}
