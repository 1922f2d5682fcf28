import { useTranslation } from '@/core/translations/LanguageProvider';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';

interface BillActionModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  handleEdit: () => void;
  handleDelete: () => void;
}

/** What can be done with a saved bill. */
export const BillActionModal = whileOpen(function BillActionModal({
  setIsModalVisible,
  handleEdit,
  handleDelete,
}: BillActionModalProps) {
  const { t } = useTranslation();
  return (
    <ActionSheet
      onClose={() => setIsModalVisible(false)}
      title={t('BILL_MANAGEMENT')}
      actions={[
        { label: t('edit'), onPress: handleEdit },
        { label: t('delete'), onPress: handleDelete, isDangerous: true },
      ]}
    />
  );
});
