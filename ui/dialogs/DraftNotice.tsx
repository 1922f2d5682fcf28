import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { ConfirmModal } from './ConfirmModal';

interface DraftNoticeProps {
  /** Why the form could not be saved; the notice is hidden without it. All texts are already translated. */
  reason: string;
  title: string;
  /** Where the draft is to be found. */
  explanation: string;
  /** Names the list that shows the drafts. */
  listTitle: string;
  goToList: () => void;
  onClose: () => void;
}

/** Tells that a form is kept on the device, as it could not be saved. */
export const DraftNotice = observer(function DraftNotice({
  reason,
  title,
  explanation,
  listTitle,
  goToList,
  onClose,
}: DraftNoticeProps) {
  const { major, minor } = preferencesStore.NEWCOLORS;
  return (
    <ConfirmModal
      isModalVisible={reason !== ''}
      onModalClose={onClose}
      alertTitle={title}
      modalMessage={`${reason}\n\n${explanation}`}
      cancelButtonText={t('KEEP_EDITING')}
      actionButtonText={listTitle}
      handleConfirm={goToList}
      confirmBg={minor}
      titleStyle={{ color: major }}
    />
  );
});
