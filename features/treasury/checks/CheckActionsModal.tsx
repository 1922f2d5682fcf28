import type { Check } from '@/api/checks';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { nextStatuses } from '@/features/treasury/shared/checkSteps';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';

interface CheckActionsModalProps {
  onModalClose: () => void;
  selectedCheck: Check;
  onDetails: (check: Check) => void;
  onChangeStatus: (check: Check) => void;
  onEdit: (check: Check) => void;
  onDelete: (check: Check) => void;
}

/** What can be done with a cheque. Its status can be changed from when a voucher names the cheque until it is settled. */
export const CheckActionsModal = whileOpen(function CheckActionsModal({
  onModalClose,
  selectedCheck,
  onDetails,
  onChangeStatus,
  onEdit,
  onDelete,
}: CheckActionsModalProps) {
  const { t } = useTranslation();
  const { number, customerDisplayName, relatedVoucherCount = 0 } = selectedCheck;
  return (
    <ActionSheet
      onClose={onModalClose}
      modalHeight="40%"
      title={number ? `#${number}` : t('CHECKS')}
      subtitle={customerDisplayName}
      actions={[
        { label: t('DETAILS') || t('SHOW'), icon: 'details', onPress: () => onDetails(selectedCheck) },
        relatedVoucherCount > 0 &&
          nextStatuses(selectedCheck).length > 0 && {
            label: t('SELECT_CHECK_STATUS'),
            icon: 'check-management',
            onPress: () => onChangeStatus(selectedCheck),
          },
        { label: t('edit'), icon: 'edit', onPress: () => onEdit(selectedCheck) },
        { label: t('delete'), icon: 'delete', isDangerous: true, onPress: () => onDelete(selectedCheck) },
      ]}
    />
  );
});
