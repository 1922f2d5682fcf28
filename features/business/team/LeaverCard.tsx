import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { StaffMember } from '@/api/company';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { displayContact } from '@/features/business/shared/contacts';
import { EnteredBy } from '@/features/business/shared/EnteredBy';
import { getStaffName, useStaffListWithStates } from '@/features/business/shared/staffQueries';
import { DateText } from '@/ui/dates/DateText';
import { leftToRightText, ownDirection } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { DepartureNotes } from './DepartureNotes';
import { PersonCard } from './PersonCard';

const DAYS_SHOWN = 30;

/** Whether somebody has left, not long ago, and not by one's own hand. */
export const isLeaver = ({ leftAt = 0, dismissedBy }: StaffMember) =>
  dismissedBy !== userAccountStore.id && Date.now() - leftAt < DAYS_SHOWN * 86_400_000;

/** Somebody who has left the team, and by whose word they were in it: else a manager's second account could come and go unseen. */
export const LeaverCard = observer(function LeaverCard({ leaver }: { leaver: StaffMember }) {
  const { t } = useTranslation();
  const { nameOf } = useStaffListWithStates(businessStore.selectedBusinessId);
  const small = { fontSize: 12 };
  return (
    <PersonCard
      name={getStaffName({ ...leaver, hasLeft: false, needsContact: false })}
      role={leaver.role}
      actions={null}
    >
      <AppText style={small}>{leftToRightText(displayContact(leaver))}</AppText>
      <AppText style={small}>
        {`${t('LEFT_TEAM_ON')}: `}
        <DateText value={leaver.leftAt} style={small} />
      </AppText>
      <EnteredBy id={leaver.invitedBy} style={small} />
      {leaver.dismissedBy ? (
        <AppText style={small}>{`${t('deletedBy')} ${ownDirection(nameOf(leaver.dismissedBy))}`}</AppText>
      ) : (
        // Nobody was asked about what stays of them.
        <View style={{ width: '100%' }}>
          <DepartureNotes userId={leaver._id} />
        </View>
      )}
    </PersonCard>
  );
});
