import { useTranslation } from '@/core/translations/LanguageProvider';
import { NameDialog } from '@/ui/fields/NameDialog';

interface AddGroupModalProps {
  visible: boolean;
  onClose: () => void;
  /** Tells whether the dialog has done its work. */
  onCreateGroup: (title: string) => Promise<boolean>;
  isSaving: boolean;
}

/** Asks for the name of a new group. */
export function AddGroupModal({ visible, onClose, onCreateGroup, isSaving }: AddGroupModalProps) {
  const { t } = useTranslation();
  return visible ? (
    <NameDialog
      onClose={onClose}
      title={t('ADD_NEW_GROUP')}
      fieldTitle={t('ADD_NEW_GROUP')}
      actionTitle={t('CREATE')}
      onCreate={onCreateGroup}
      isSaving={isSaving}
    />
  ) : null;
}
