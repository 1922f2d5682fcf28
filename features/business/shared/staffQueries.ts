import { useQuery } from '@tanstack/react-query';
import { getCurrentStaffList, type StaffMember } from '@/api/company';
import { expectSuccess } from '@/core/request/apiRequest';
import { unlessRefused } from '@/core/request/refusals';
import { userAccountStore } from '@/core/stores/userAccount';
import { t } from '@/core/translations/LanguageProvider';
import { leftToRightText } from '@/ui/look/leftToRight';
import { displayContact } from './contacts';

type OnError = (error: unknown) => void;

export const staffKey = (companyId: string) => ['staff', companyId] as const;

const nobody: StaffMember[] = [];

/** The members of a business. A failed request keeps the list that is held. */
export function useStaffList(companyId: string, onError?: OnError) {
  return useQuery({
    queryKey: staffKey(companyId),
    enabled: Boolean(companyId),
    queryFn: async (): Promise<StaffMember[]> => {
      const { itemInfo } = await expectSuccess(getCurrentStaffList(companyId));
      const { id, fullname, email } = userAccountStore;
      return itemInfo ?? [{ _id: id, fullname, email }];
    },
    staleTime: 300_000,
    gcTime: 600_000,
    retry: unlessRefused(2),
    refetchOnWindowFocus: false,
    meta: { onError },
  });
}

export function useStaffListWithStates(companyId: string, onError?: OnError) {
  const { data: staffList = nobody, isLoading, error, refetch } = useStaffList(companyId, onError);
  const isEmpty = staffList.length === 0 && !isLoading && !error;
  // Only a team that is known can say that somebody isn't in it.
  const stranger = isLoading ? 'loading' : staffList.length ? 'unknownStaff' : 'A_STAFF_MEMBER';
  /** What the colleague is called whom a record names by this id. */
  const nameOf = (id: string) => getStaffName(staffList.find(({ _id }) => _id === id)) || t(stranger);
  return { staffList, isLoading, error, refetch, isEmpty, nameOf };
}

export function useStaffMember(companyId: string, staffId: string): StaffMember | null {
  const { data: staffList = nobody } = useStaffList(companyId);
  return staffList.find(({ _id }) => _id === staffId) ?? null;
}

export function useCurrentUserStaffInfo(companyId: string): StaffMember | null {
  return useStaffMember(companyId, userAccountStore.id);
}

/** What a member is called: by name, else by how to reach them; empty for nobody. */
export function getStaffName(member: StaffMember | null | undefined): string {
  const { fullname = '', firstname, lastname, email, mobile } = member ?? {};
  if (fullname.trim()) return fullname;
  if (firstname?.trim() && lastname?.trim()) return `${firstname} ${lastname}`;
  return email || mobile ? leftToRightText(displayContact({ email, mobile })) : '';
}
