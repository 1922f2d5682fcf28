import { useQuery } from '@tanstack/react-query';
import { getInvitedStaffList, type StaffInvitation } from '@/api/company';
import { expectSuccess } from '@/core/request/apiRequest';

export type OpenInvitation = StaffInvitation & { status: Exclude<StaffInvitation['status'], 'SUBMITTED'> };

const isOpen = (invitation: StaffInvitation): invitation is OpenInvitation =>
  invitation.status !== 'SUBMITTED' && !invitation.deleted;

export const invitationsKey = (companyId: string) => ['staffInvitations', companyId] as const;

/** The open invitations of a business, loaded each time the screen gains focus. */
export function useStaffInvitations(companyId: string) {
  const { data: invitations = [], ...query } = useQuery({
    queryKey: invitationsKey(companyId),
    enabled: Boolean(companyId),
    queryFn: async () => ((await expectSuccess(getInvitedStaffList(companyId))).itemInfo ?? []).filter(isOpen),
    staleTime: 0,
    refetchOnWindowFocus: false,
    retry: false,
  });
  return { invitations, isFetching: query.isFetching, isError: query.isError, refetch: query.refetch };
}
