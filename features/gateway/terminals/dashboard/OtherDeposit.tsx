import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { changeTerminalDeposit } from '@/api/gateway';
import { sendOrLook } from '@/core/request/sendOrLook';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useProof } from '@/features/account/shared/proof/useProof';
import { usePartnerDeposit } from '@/features/gateway/shared/usePartnerDeposit';
import { loadTerminals } from '@/features/gateway/terminals/selectedTerminal';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

/** Has a terminal go on with a deposit that the business shows now, in place of one that was a colleague's. */
export const OtherDeposit = observer(function OtherDeposit({ terminalId }: { terminalId: string }) {
  const { t } = useTranslation();
  const { checkConnection, findDeposit, dialogs } = usePartnerDeposit();
  const { prove, proofSheet } = useProof();
  const [deposit, setDeposit] = useState('');
  const choosing = useBusy();
  const changing = useBusy();

  const choose = () =>
    void choosing.run(async (isHere) => {
      const found = (await checkConnection()) ? await findDeposit() : undefined;
      if (found && isHere()) setDeposit(found.depositNumber);
    });
  const change = () =>
    void changing.run(async () => {
      const companyId = businessStore.selectedBusinessId;
      const reply = await sendOrLook(
        () => changeTerminalDeposit(companyId, terminalId, deposit),
        () => loadTerminals(companyId),
        ({ data }) => data?.some(({ id, lacksDeposit }) => id === terminalId && !lacksDeposit),
      );
      if (!reply?.success) {
        ToastItAlert(t(reply?.message || 'problem'));
        return;
      }
      setDeposit('');
      await loadTerminals(companyId);
    });

  return (
    <>
      <SecondaryButton title={t('SEND_MONEY_ELSEWHERE')} isLoading={choosing.isBusy} onPress={() => prove(choose)} />
      <ConfirmModal
        isModalVisible={deposit !== ''}
        onModalClose={() => setDeposit('')}
        alertTitle={t('SEND_MONEY_ELSEWHERE')}
        cancelButtonText={t('cancel')}
        actionButtonText={t('CONFIRM')}
        confirmBg={preferencesStore.NEWCOLORS.primary}
        handleConfirm={change}
        isLoading={changing.isBusy}
      >
        <AppText>{t('MONEY_GOES_TO_THIS_DEPOSIT')}</AppText>
        <AppText style={{ marginTop: 8, fontSize: 14, fontWeight: '700' }}>{leftToRightText(deposit)}</AppText>
      </ConfirmModal>
      {dialogs}
      {proofSheet}
    </>
  );
});
