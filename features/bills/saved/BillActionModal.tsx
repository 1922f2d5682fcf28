import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';

interface BillActionModalProps {
  isModalVisible: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
  handleEdit: () => void;
  handleDelete: () => void;
}

/** What can be done with a saved bill. */
export const BillActionModal = observer(function BillActionModal({
  isModalVisible,
  setIsModalVisible,
  handleEdit,
  handleDelete,
}: BillActionModalProps) {
  const { t } = useTranslation();
  return (
    <ActionSheet
      isVisible={isModalVisible}
      onClose={() => setIsModalVisible(false)}
      title={t('BILL_MANAGEMENT')}
      actions={[
        { label: t('edit'), onPress: handleEdit },
        { label: t('delete'), onPress: handleDelete, isDangerous: true },
      ]}
    />
  );
});
