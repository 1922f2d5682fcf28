import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppText } from '@/ui/text/AppText';
import { useStaffListWithStates } from './staffQueries';

/** Stands where customers pay to what somebody has entered who may no longer say so, such as a manager who was dismissed. */
export const FormerManagerNote = observer(function FormerManagerNote({ userId }: { userId: string | undefined }) {
  const { t } = useTranslation();
  const { staffList } = useStaffListWithStates(businessStore.selectedBusinessId);
  const { role = '' } = staffList.find(({ _id }) => _id === userId) ?? {};
  if (!userId || !staffList.length || businessStore.rolesList[role]?.includes('UPDATE_COMPANY')) return null;
  return (
    <AppText role="note" style={{ marginTop: 8, fontSize: 12, color: preferencesStore.NEWCOLORS.errorRed }}>
      {t('ENTERED_BY_FORMER_MANAGER')}
    </AppText>
  );
});
