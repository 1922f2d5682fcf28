import { useQuery } from '@tanstack/react-query';
import { readAtOpening } from '@/core/queryClient';

/** Reads a report. Any document changes it, so that it is read anew whenever it is opened. */
export function useReport<Report>(queryKey: readonly unknown[], isEnabled: boolean, load: () => Promise<Report>) {
  const { data, isFetching, error, refetch } = useQuery({
    queryKey,
    enabled: isEnabled,
    queryFn: load,
    ...readAtOpening,
  });
  return {
    data,
    isFetching,
    hasFailed: error !== null && !isFetching,
    error,
    // `refetch` also runs a query that isn't enabled, such as one without a year.
    refetch: async () => {
      if (isEnabled) await refetch();
    },
  };
}

/** The rows of a report. An answer without them isn't an empty report. */
export function expectRows<Row>(rows: Row[] | undefined): Row[] {
  if (!Array.isArray(rows)) throw new Error('problem');
  return rows;
}
