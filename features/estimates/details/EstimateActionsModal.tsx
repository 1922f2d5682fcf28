import type { Estimate, EstimateMark, EstimateState } from '@/api/estimates';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { forState } from '@/core/forState';
import { ActionSheet, type SheetAction } from '@/ui/dialogs/ActionSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';

interface EstimateActionsModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  estimateData: Estimate;
  handleMarkAsAccepted: () => void;
  handleMarkAsPending: () => void;
  handleMarkAsRejected: () => void;
  handleEditEstimate: () => void;
  handleDuplicateEstimate: () => void;
  handleDeleteEstimate: () => void;
}

/** What an estimate can be marked as, by how it stands. */
const nextMarks: Record<EstimateState, readonly EstimateMark[]> = {
  PENDING: ['ACCEPT', 'REJECT'],
  ACCEPT: ['PENDING', 'REJECT'],
  REQUEST_CHANGES: ['ACCEPT', 'PENDING', 'REJECT'],
  REJECT: ['ACCEPT', 'PENDING'],
};

/** What can be done with an estimate as it stands. */
export const EstimateActionsModal = whileOpen(function EstimateActionsModal({
  setIsModalVisible,
  estimateData: { state },
  ...handle
}: EstimateActionsModalProps) {
  const { t } = useTranslation();
  const marks: Record<EstimateMark, SheetAction> = {
    ACCEPT: { label: t('markAccepted'), onPress: handle.handleMarkAsAccepted },
    PENDING: { label: t('markPending'), onPress: handle.handleMarkAsPending },
    REJECT: { label: t('markRejected'), onPress: handle.handleMarkAsRejected },
  };
  const offered = (businessStore.hasAuthority('UPDATE_STATE_ESTIMATE') && forState(nextMarks, state)) || [];
  return (
    <ActionSheet
      onClose={() => setIsModalVisible(false)}
      title={t('ESTIMATE_MANAGEMENT')}
      modalHeight="30%"
      actions={[
        ...offered.map((mark) => marks[mark]),
        businessStore.hasAuthority('UPDATE_ALL_ESTIMATE') && { label: t('edit'), onPress: handle.handleEditEstimate },
        businessStore.hasAuthority('CREATE_ESTIMATE') && {
          label: t('duplicate'),
          onPress: handle.handleDuplicateEstimate,
        },
        businessStore.hasAuthority('DELETE_ALL_ESTIMATE') && {
          label: t('REMOVE_ESTIMATE'),
          isDangerous: true,
          onPress: handle.handleDeleteEstimate,
        },
      ]}
    />
  );
});
