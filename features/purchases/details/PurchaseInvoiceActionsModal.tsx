import { useState } from 'react';
import type { PurchaseInvoice } from '@/api/purchaseInvoices';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { wasPaid } from '@/features/figures/amountDue';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { InlineToast } from '@/ui/toasts/InlineToast';

interface PurchaseInvoiceActionsModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  invoiceData: PurchaseInvoice;
  /** The purchase is being loaded. */
  isLoadingData: boolean;
  handleApproveReview: () => void;
  isApprovingReview: boolean;
  handleEditInvoice: () => void;
  handleDuplicateInvoice: () => void;
  handleArchiveInvoice: () => void;
  handleDeleteInvoice: () => void;
}

/** What can be done with a purchase as it stands. */
export const PurchaseInvoiceActionsModal = whileOpen(function PurchaseInvoiceActionsModal({
  setIsModalVisible,
  invoiceData,
  isLoadingData,
  isApprovingReview,
  ...handle
}: PurchaseInvoiceActionsModalProps) {
  const { t } = useTranslation();
  const [message, setMessage] = useState('');
  const { isArchived, reviewRequired, isInClosedYear } = invoiceData;
  const mayChange = businessStore.hasAuthority('UPDATE_ALL_INVOICE');
  return (
    <ActionSheet
      onClose={() => setIsModalVisible(false)}
      title={t('PURCHASE_INVOICE_MANAGEMENT')}
      // Loading during the approval doesn't change the actions.
      isLoading={isLoadingData && !isApprovingReview}
      modalHeight={reviewRequired ? '40%' : '30%'}
      actions={[
        reviewRequired &&
          businessStore.hasAuthority('UPDATE_STATE_INVOICE') && {
            label: t('WEB_INVOICE_PURCHASE_APPROVE_REVIEW'),
            onPress: handle.handleApproveReview,
            isBusy: isApprovingReview,
            staysOpen: true,
          },
        // In a closed year payments can't be deleted, so this message would be wrong there.
        mayChange &&
          (wasPaid(invoiceData) && !isInClosedYear
            ? { label: t('edit'), onPress: () => setMessage(t('REMOVE_PAYMENT_BEFORE_EDITING')), staysOpen: true }
            : { label: t('edit'), onPress: handle.handleEditInvoice }),
        businessStore.hasAuthority('CREATE_INVOICE') && {
          label: t('duplicate'),
          onPress: handle.handleDuplicateInvoice,
        },
        mayChange && {
          label: t(isArchived ? 'INVOICE_UNARCHIVE' : 'INVOICE_ARCHIVE'),
          onPress: handle.handleArchiveInvoice,
        },
        businessStore.hasAuthority('DELETE_ALL_INVOICE') && {
          label: t('REMOVE_INVOICE'),
          isDangerous: true,
          onPress: handle.handleDeleteInvoice,
        },
      ]}
    >
      <InlineToast message={message} type="alert" onHide={() => setMessage('')} />
    </ActionSheet>
  );
});
