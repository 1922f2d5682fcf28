import { useQuery } from '@tanstack/react-query';
import { getCurrentStaffList, type StaffMember } from '@/api/company';
import { expectSuccess } from '@/core/request/apiRequest';
import { unlessRefused } from '@/core/request/refusals';
import { userAccountStore } from '@/core/stores/userAccount';
import { t } from '@/core/translations/LanguageProvider';
import { leftToRightText, lineAfterName } from '@/ui/look/leftToRight';
import { displayContact } from './contacts';

type OnError = (error: unknown) => void;

export const staffKey = (companyId: string) => ['staff', companyId] as const;

const nobody: StaffMember[] = [];

const whoStayed = (staff: StaffMember[]) => staff.filter(({ hasLeft }) => !hasLeft);

/** The members of a business. A failed request keeps the list that is held. */
export const useStaffList = (companyId: string, onError?: OnError) => useEverybody(companyId, onError, whoStayed);

/** Also who has left the team: what they have done still names them. */
function useEverybody(companyId: string, onError?: OnError, select?: typeof whoStayed) {
  return useQuery({
    queryKey: staffKey(companyId),
    enabled: Boolean(companyId),
    queryFn: async (): Promise<StaffMember[]> => {
      const { itemInfo, formerStaff = [] } = await expectSuccess(getCurrentStaffList(companyId));
      const { id, fullname, email } = userAccountStore;
      return [...(itemInfo ?? [{ _id: id, fullname, email }]), ...formerStaff];
    },
    select,
    staleTime: 300_000,
    gcTime: 600_000,
    retry: unlessRefused(2),
    refetchOnWindowFocus: false,
    meta: { onError },
  });
}

export function useStaffListWithStates(companyId: string, onError?: OnError) {
  const { data: staffList = nobody, isLoading, error, refetch } = useStaffList(companyId, onError);
  const { data: everybody = nobody } = useEverybody(companyId, onError);
  const isEmpty = staffList.length === 0 && !isLoading && !error;
  // Only a team that is known can say that somebody isn't in it.
  const stranger = isLoading ? 'loading' : staffList.length ? 'unknownStaff' : 'A_STAFF_MEMBER';
  /** The colleague whom a record names by this id, and what they are called. */
  const find = (id: string) => everybody.find(({ _id }) => _id === id);
  const nameOf = (id: string) => getStaffName(find(id)) || t(stranger);
  return { staffList, isLoading, error, refetch, isEmpty, find, nameOf };
}

export function useStaffMember(companyId: string, staffId: string): StaffMember | null {
  const { data: everybody = nobody } = useEverybody(companyId);
  return everybody.find(({ _id }) => _id === staffId) ?? null;
}

export function useCurrentUserStaffInfo(companyId: string): StaffMember | null {
  return useStaffMember(companyId, userAccountStore.id);
}

/**
 * What a member is called: by name, else by how to reach them; empty for nobody. By both once they have left: they could
 * have taken a colleague's name just before, and the team doesn't show any more who they were.
 */
export function getStaffName(member: StaffMember | null | undefined): string {
  const { fullname = '', firstname, lastname, email, mobile, hasLeft } = member ?? {};
  const name = fullname.trim() || (firstname?.trim() && lastname?.trim() ? `${firstname} ${lastname}` : '');
  const contact = email || mobile ? leftToRightText(displayContact({ email, mobile })) : '';
  return hasLeft && name ? lineAfterName(name, ` (${contact})`) : name || contact;
}
