import type { DeliveryMethod } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';

interface DeliveryMethodActionsSheetProps {
  setIsModalVisible: (isVisible: boolean) => void;
  selectedMethod?: DeliveryMethod;
  onEdit: () => void;
  onDelete: () => void;
}

/** What can be done with a delivery method. */
export const DeliveryMethodActionsSheet = whileOpen(function DeliveryMethodActionsSheet({
  setIsModalVisible,
  selectedMethod,
  onEdit,
  onDelete,
}: DeliveryMethodActionsSheetProps) {
  const { t } = useTranslation();
  return (
    <ActionSheet
      onClose={() => setIsModalVisible(false)}
      title={selectedMethod?.title ?? ''}
      actions={[
        { label: t('EDIT_SHIPPING_METHOD'), onPress: onEdit },
        { label: t('delete'), onPress: onDelete, isDangerous: true },
      ]}
    />
  );
});
