import { observer } from 'mobx-react-lite';
import type { StaffMember } from '@/api/company';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { displayContact } from '@/features/business/shared/contacts';
import { getStaffName } from '@/features/business/shared/staffQueries';
import { IconButton } from '@/ui/buttons/IconButton';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { PersonCard } from './PersonCard';

interface StaffCardProps {
  staffData: StaffMember;
  onEdit: (member: StaffMember) => void;
  onRemove: (member: StaffMember) => void;
}

/** A member of the team, whose role can be changed. */
export const StaffCard = observer(function StaffCard({ staffData, onEdit, onRemove }: StaffCardProps) {
  const { t } = useTranslation();
  const { primary, errorRed } = preferencesStore.NEWCOLORS;
  return (
    <PersonCard
      name={getStaffName(staffData)}
      role={staffData.role}
      actions={
        <>
          <IconButton icon="edit" ink={primary} label={t('updateRole')} onPress={() => onEdit(staffData)} />
          <IconButton icon="delete" ink={errorRed} label={t('delete')} onPress={() => onRemove(staffData)} />
        </>
      }
    >
      <AppText numberOfLines={1} style={{ fontSize: 12 }}>
        {leftToRightText(displayContact(staffData))}
      </AppText>
    </PersonCard>
  );
});
