import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { displayContact } from '@/features/business/shared/contacts';
import { getStaffName, useStaffListWithStates, useStaffMember } from '@/features/business/shared/staffQueries';
import { leftToRightText } from '@/ui/look/leftToRight';
import { EndingAccesses } from './EndingAccesses';
import { NamesNote } from './NamesNote';
import { StayingWaysToPay } from './StayingWaysToPay';
import { useStaffInvitations } from './useStaffInvitations';

/** What a manager has to know before a colleague leaves the team, or may change the business no more. */
export const DepartureNotes = observer(function DepartureNotes({ userId }: { userId: string }) {
  const { t } = useTranslation();
  const { selectedBusinessId } = businessStore;
  const { staffList } = useStaffListWithStates(selectedBusinessId);
  // One of them may be a second account of the same person.
  const { guests: left = [] } = useStaffMember(selectedBusinessId, userId) ?? {};
  const guests = staffList.filter(
    ({ _id, invitedBy, roleFrom }) => userId && (left.includes(_id) || [invitedBy, roleFrom].includes(userId)),
  );
  // Or go to another address or number of theirs. Those that they have sent end with them.
  const { invitations } = useStaffInvitations(selectedBusinessId);
  const open = invitations.filter(({ status, creatorUserId }) => status === 'PENDING' && creatorUserId !== userId);
  return (
    <>
      <EndingAccesses userId={userId} />
      <StayingWaysToPay userId={userId} />
      <NamesNote before={t('THEIR_GUESTS_STAY')} names={guests.map(getStaffName)} />
      <NamesNote before={t('INVITATIONS_STAY')} names={open.map((one) => leftToRightText(displayContact(one)))} />
    </>
  );
});
