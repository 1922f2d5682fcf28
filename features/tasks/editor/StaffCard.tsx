import { observer } from 'mobx-react-lite';
import type { StaffMember } from '@/api/company';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { getStaffName } from '@/features/business/shared/staffQueries';
import { CheckRow } from '@/ui/choices/CheckRow';

interface StaffCardProps {
  staffData: StaffMember;
  /** Ids of those who are chosen, in the order in which they were. */
  selected: readonly string[];
  handleStaffSelect: (staffId: string, isSelected: boolean) => void;
}

/** A colleague who can be chosen for a task. */
export const StaffCard = observer(function StaffCard({ staffData, selected, handleStaffSelect }: StaffCardProps) {
  const { t } = useTranslation();
  const isSelected = selected.includes(staffData._id);
  return (
    <CheckRow
      title={getStaffName(staffData) || t('unknownStaff')}
      subtitle={staffData.role && t(staffData.role)}
      isChecked={isSelected}
      ink={preferencesStore.NEWCOLORS.primary}
      onPress={() => handleStaffSelect(staffData._id, !isSelected)}
    />
  );
});

/** Whoever is chosen once more comes last. */
export const selectStaff = (selected: readonly string[], staffId: string, isSelected: boolean): string[] => [
  ...selected.filter((id) => id !== staffId),
  ...(isSelected ? [staffId] : []),
];
