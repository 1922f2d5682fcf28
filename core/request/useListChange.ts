import { useMutation, useQueryClient, type QueryKey } from '@tanstack/react-query';
import type { ApiEnvelope } from './apiRequest';

/**
 * A change of records that lists show: resolves with the server's reply, or fails with its message, else with `failure`;
 * the reply is then the error's cause. All lists whose keys begin with `lists` are stale afterwards: what failed may have
 * been made all the same, or may have been refused because a list is out of date.
 */
export function useListChange<Input, Payload>(
  lists: QueryKey,
  change: (input: Input) => Promise<ApiEnvelope<Payload> | undefined>,
  failure: string,
  onSuccess?: () => void,
) {
  const queryClient = useQueryClient();
  return useMutation({
    mutationFn: async (input: Input) => {
      const reply = await change(input);
      if (!reply?.success) throw new Error(reply?.message || failure, { cause: reply });
      return reply;
    },
    onSuccess,
    onSettled: () => void queryClient.invalidateQueries({ queryKey: lists }),
  });
}
