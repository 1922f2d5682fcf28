import { observer } from 'mobx-react-lite';
import type { Estimate } from '@/api/estimates';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';

interface EstimateActionsModalProps {
  isModalVisible: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
  estimateData: Estimate;
  handleMarkAsAccepted: () => void;
  handleMarkAsPending: () => void;
  handleMarkAsRejected: () => void;
  handleEditEstimate: () => void;
  handleDuplicateEstimate: () => void;
  handleDeleteEstimate: () => void;
}

/** What can be done with an estimate as it stands. */
export const EstimateActionsModal = observer(function EstimateActionsModal({
  isModalVisible,
  setIsModalVisible,
  estimateData: { state },
  ...handle
}: EstimateActionsModalProps) {
  const { t } = useTranslation();
  const mayJudge = businessStore.hasAuthority('UPDATE_STATE_ESTIMATE');
  return (
    <ActionSheet
      isVisible={isModalVisible}
      onClose={() => setIsModalVisible(false)}
      title={t('ESTIMATE_MANAGEMENT')}
      modalHeight="30%"
      actions={[
        mayJudge && state !== 'ACCEPT' && { label: t('markAccepted'), onPress: handle.handleMarkAsAccepted },
        mayJudge && state !== 'PENDING' && { label: t('markPending'), onPress: handle.handleMarkAsPending },
        mayJudge && state !== 'REJECT' && { label: t('markRejected'), onPress: handle.handleMarkAsRejected },
        { label: t('edit'), onPress: handle.handleEditEstimate },
        { label: t('duplicate'), onPress: handle.handleDuplicateEstimate },
        { label: t('REMOVE_ESTIMATE'), isDangerous: true, onPress: handle.handleDeleteEstimate },
      ]}
    />
  );
});
