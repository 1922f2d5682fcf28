import { useQuery } from '@tanstack/react-query';
import { getCompanyDetails } from '@/api/company';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';

/** Whether the signed-in user created the selected business; false until the server has said so. For observers. */
export function useIsBusinessOwner(onError?: (error: Error) => void): boolean {
  const { selectedBusinessId } = businessStore;
  const { data: details } = useQuery({
    queryKey: [selectedBusinessId, 'companyDetails'],
    enabled: Boolean(selectedBusinessId),
    queryFn: async () => (await expectSuccess(getCompanyDetails(selectedBusinessId))).info ?? null,
    refetchOnWindowFocus: false,
    meta: { onError },
  });
  return Boolean(details?.creatorUserId) && details?.creatorUserId === userAccountStore.id;
}
