import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { StaffMember } from '@/api/company';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { displayContact } from '@/features/business/shared/contacts';
import { getStaffName } from '@/features/business/shared/staffQueries';
import { DateText } from '@/ui/dates/DateText';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { DepartureNotes } from './DepartureNotes';
import { PersonCard } from './PersonCard';

const DAYS_SHOWN = 30;

/** Whether somebody has left by themselves, and not long ago. */
export const isLeaver = ({ leftAt = 0 }: StaffMember) => Date.now() - leftAt < DAYS_SHOWN * 86_400_000;

/** Somebody who has left the team by themselves: what stays of them, as in the question before a colleague is dismissed. */
export const LeaverCard = observer(function LeaverCard({ leaver }: { leaver: StaffMember }) {
  const { t } = useTranslation();
  const small = { fontSize: 12 };
  return (
    <PersonCard
      name={getStaffName({ ...leaver, hasLeft: false, hasNamesake: false })}
      role={leaver.role}
      actions={null}
    >
      <AppText style={small}>{leftToRightText(displayContact(leaver))}</AppText>
      <AppText style={small}>
        {`${t('LEFT_TEAM_ON')}: `}
        <DateText value={leaver.leftAt} style={small} />
      </AppText>
      <View style={{ width: '100%' }}>
        <DepartureNotes userId={leaver._id} />
      </View>
    </PersonCard>
  );
});
