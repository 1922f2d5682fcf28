import { useQuery, type QueryKey } from '@tanstack/react-query';
import { useRefresh } from '@/ui/lists/useRefresh';

const nothing: never[] = [];

/**
 * A short list that is loaded anew each time its screen comes to the front, with a sign for waiting in its place. Only
 * while the user reloads it by hand it stays in sight. `listProps` go into `List`.
 */
export function useFreshList<T>(queryKey: QueryKey, load: () => Promise<T[] | undefined>) {
  const {
    data = nothing,
    isFetching,
    error,
    refetch,
  } = useQuery({
    queryKey,
    queryFn: async () => (await load()) ?? [],
    staleTime: 0,
    gcTime: 0,
    refetchOnWindowFocus: false,
  });
  const refresh = useRefresh(refetch);
  const isLoading = isFetching && !refresh.refreshing;
  const listProps = {
    data: isLoading ? nothing : data,
    isLoading,
    hasFailed: Boolean(error),
    failure: error?.message,
    onRetry: () => void refetch(),
    ...refresh,
  };
  return { listProps, refetch, reload: refresh.onRefresh };
}
