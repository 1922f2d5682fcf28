import type { DepositBean } from '@/api/bankDeposits';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useChosenDeposit } from '@/features/banking/shared/deposits/chosenDeposit';
import { SourceDepositList } from '@/features/transfers/shared/SourceDepositList';
import { canPayFrom } from '@/features/transfers/shared/transferRules';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FormModalPage } from '@/ui/pages/frames/FormModalPage';

interface SourceDepositModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  /** What the deposit must be able to pay; any balance will do without it. */
  minAccountBalance?: number;
  sourceDeposit: DepositBean | undefined;
  setSourceDeposit: (deposit: DepositBean) => void;
}

/** Chooses the deposit that a group is paid from. */
export const SourceDepositModal = whileOpen(function SourceDepositModal({
  setIsModalVisible,
  minAccountBalance,
  sourceDeposit,
  setSourceDeposit,
}: SourceDepositModalProps) {
  const { t } = useTranslation();
  const [held, setHeld] = useChosenDeposit(() => sourceDeposit);
  const close = () => setIsModalVisible(false);
  const handleSelectSourceDeposit = () => {
    if (held) setSourceDeposit(held);
    close();
  };
  return (
    <FormModalPage
      onClose={close}
      title={t('SELECT_SOURCE_DEPOSIT')}
      fades
      hasFlatlist
      isSaving={false}
      onSave={handleSelectSourceDeposit}
      saveTitle={t('OK')}
      deactive={!canPayFrom(held, minAccountBalance)}
    >
      <SourceDepositList selectedDeposit={held} handleSelectDeposit={setHeld} minAccountBalance={minAccountBalance} />
    </FormModalPage>
  );
});
