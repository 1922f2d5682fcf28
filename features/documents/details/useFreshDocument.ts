import { useQueryClient, type QueryKey, type RefetchOptions } from '@tanstack/react-query';
import { useOnReturn } from '@/ui/pages/useOnReturn';

/** Loads a document anew when the user comes back to its page, unless a payment made there has already seen to it. */
export function useFreshDocument(queryKey: QueryKey, refetch: (options: RefetchOptions) => unknown): void {
  const queryClient = useQueryClient();
  useOnReturn(() => refetch({ cancelRefetch: !queryClient.getQueryState(queryKey)?.isInvalidated }));
}
