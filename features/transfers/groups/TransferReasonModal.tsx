import type { TransactionReasonItem } from '@/api/bankTransfers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TransactionReasonList } from '@/features/transfers/shared/TransactionReasonList';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { ModalPage } from '@/ui/pages/frames/ModalPage';

interface TransferReasonModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  selectedReason: TransactionReasonItem | undefined;
  handleSelectReason: (reason: TransactionReasonItem) => void;
}

/** Chooses what a group is sent for. */
export const TransferReasonModal = whileOpen(function TransferReasonModal({
  setIsModalVisible,
  selectedReason,
  handleSelectReason,
}: TransferReasonModalProps) {
  const { t } = useTranslation();
  const close = () => setIsModalVisible(false);
  return (
    <ModalPage onClose={close} title={t('REASON')} fades hasFlatlist>
      <TransactionReasonList
        selectedReason={{ reasonCode: selectedReason?.code }}
        handleSelectReason={(reason) => {
          handleSelectReason(reason);
          close();
        }}
      />
    </ModalPage>
  );
});
