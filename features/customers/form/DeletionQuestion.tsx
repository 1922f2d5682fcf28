import { useTranslation } from '@/core/translations/LanguageProvider';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';

interface DeletionQuestionProps {
  kind: 'group' | 'field';
  onClose: () => void;
  onConfirm: () => void;
  isLoading: boolean;
}

/** Asks before something is deleted that all of the business's people may have. */
export function DeletionQuestion({ kind, onClose, onConfirm, isLoading }: DeletionQuestionProps) {
  const { t } = useTranslation();
  const isGroup = kind === 'group';
  return (
    <ConfirmModal
      onModalClose={onClose}
      alertTitle={isGroup ? t('DELETE_GROUP') : t('DELETE_CUSTOM_FIELD')}
      modalMessage={isGroup ? t('DELETE_GROUP_QUESTION') : t('DELETE_CUSTOM_FIELD_QUESTION')}
      cancelButtonText={t('cancel')}
      actionButtonText={t('delete')}
      isLoading={isLoading}
      handleConfirm={onConfirm}
    />
  );
}
