import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { getStaffName, useStaffListWithStates } from '@/features/business/shared/staffQueries';
import { EndingAccesses } from './EndingAccesses';
import { NamesNote } from './NamesNote';
import { StayingWaysToPay } from './StayingWaysToPay';

/** What a manager has to know before a colleague leaves the team, or may change the business no more. */
export const DepartureNotes = observer(function DepartureNotes({ userId }: { userId: string }) {
  const { t } = useTranslation();
  const { staffList } = useStaffListWithStates(businessStore.selectedBusinessId);
  // One of them may be a second account of the same person.
  const guests = staffList.filter(({ invitedBy }) => userId && invitedBy === userId);
  return (
    <>
      <EndingAccesses userId={userId} />
      <StayingWaysToPay userId={userId} />
      <NamesNote before={t('THEIR_GUESTS_STAY')} names={guests.map(getStaffName)} />
    </>
  );
});
