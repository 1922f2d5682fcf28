import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { StaffMember } from '@/api/company';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useStaffListWithStates } from '@/features/business/shared/staffQueries';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { selectStaff, StaffCard } from './StaffCard';

interface Selection {
  /** Ids of those who are chosen, in the order in which they were. */
  selected: readonly string[];
  onChange: (selected: string[]) => void;
}

/** The colleagues to choose from. Chosen people who aren't in the list stay chosen. */
export const StaffRows = observer(function StaffRows({
  staffList,
  selected,
  onChange,
}: Selection & { staffList: readonly StaffMember[] }) {
  const { t } = useTranslation();
  if (staffList.length === 0) return <AppText style={{ paddingVertical: 16 }}>{t('NO_STAFF_FOUND')}</AppText>;
  return staffList.map((member) => (
    <StaffCard
      key={member._id}
      staffData={member}
      selected={selected}
      handleStaffSelect={(staffId, isSelected) => onChange(selectStaff(selected, staffId, isSelected))}
    />
  ));
});

/** The team of the selected business, to be ticked for a task. */
export const AssigneeList = observer(function AssigneeList(selection: Selection) {
  const { t } = useTranslation();
  const { staffList, isLoading, error, refetch } = useStaffListWithStates(businessStore.selectedBusinessId);
  if (isLoading) {
    return (
      <View style={{ alignItems: 'center', gap: 8, paddingVertical: 16 }}>
        <Loading small />
        <AppText>{t('LOADING_STAFF')}</AppText>
      </View>
    );
  }
  if (error && staffList.length === 0) {
    return <LoadFailed isInset failure="ERROR_LOADING_STAFF" onRetry={() => void refetch()} />;
  }
  return <StaffRows staffList={staffList} {...selection} />;
});
