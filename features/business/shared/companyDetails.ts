import { useQuery } from '@tanstack/react-query';
import { getCompanyDetails } from '@/api/company';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';

/** Whether the signed-in user created the selected business; undefined until the server has said so. For observers. */
export function useIsBusinessOwner(onError?: (error: Error) => void) {
  const { selectedBusinessId } = businessStore;
  const { data: ownerId, ...query } = useQuery({
    queryKey: ['businessOwner', selectedBusinessId],
    enabled: Boolean(selectedBusinessId),
    queryFn: async () => {
      const { info } = await expectSuccess(getCompanyDetails(selectedBusinessId));
      if (!info) throw new Error('problem');
      return info.creatorUserId ?? '';
    },
    refetchOnWindowFocus: false,
    meta: { onError },
  });
  const isOwner = ownerId === undefined ? undefined : ownerId === userAccountStore.id;
  return { isOwner, hasFailed: query.isError && isOwner === undefined, retry: () => void query.refetch() };
}
