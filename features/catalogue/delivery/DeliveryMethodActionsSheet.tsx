import type { DeliveryMethod } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';

interface DeliveryMethodActionsSheetProps {
  isModalVisible: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
  selectedMethod?: DeliveryMethod;
  onEdit: () => void;
  onDelete: () => void;
}

/** What can be done with a delivery method. */
export function DeliveryMethodActionsSheet({
  isModalVisible,
  setIsModalVisible,
  selectedMethod,
  onEdit,
  onDelete,
}: DeliveryMethodActionsSheetProps) {
  const { t } = useTranslation();
  return (
    <ActionSheet
      isVisible={isModalVisible}
      onClose={() => setIsModalVisible(false)}
      title={selectedMethod?.title ?? ''}
      actions={[
        { label: t('EDIT_SHIPPING_METHOD'), onPress: onEdit },
        { label: t('delete'), onPress: onDelete, isDangerous: true },
      ]}
    />
  );
}
