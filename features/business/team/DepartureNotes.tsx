import { observer } from 'mobx-react-lite';
import type { StaffMember } from '@/api/company';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { getStaffName, useStaffListWithStates } from '@/features/business/shared/staffQueries';
import { EndingAccesses } from './EndingAccesses';
import { NamesNote } from './NamesNote';
import { StayingWaysToPay } from './StayingWaysToPay';

/** What a manager has to know before a colleague leaves the team, or may change the business no more. */
export const DepartureNotes = observer(function DepartureNotes({ userId }: { userId: string }) {
  const { t } = useTranslation();
  const { staffList, find } = useStaffListWithStates(businessStore.selectedBusinessId);
  // One of them may be a second account of the same person, or have come by one that has left since.
  const isGuest = ({ invitedBy = '' }: StaffMember, passed: string[] = []): boolean => {
    if (!invitedBy || passed.includes(invitedBy)) return false;
    const host = find(invitedBy);
    return invitedBy === userId || Boolean(host?.hasLeft && isGuest(host, [...passed, invitedBy]));
  };
  const guests = staffList.filter((member) => isGuest(member));
  return (
    <>
      <EndingAccesses userId={userId} />
      <StayingWaysToPay userId={userId} />
      <NamesNote before={t('THEIR_GUESTS_STAY')} names={guests.map(getStaffName)} />
    </>
  );
});
