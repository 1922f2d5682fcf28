import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { batchTransferFile } from '@/api/bankTransfers';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useStepDeposit } from '@/features/banking/shared/deposits/chosenDeposit';
import { useStepInput } from '@/features/banking/shared/orders/drafts';
import { canPayFrom, firstSource } from '@/features/transfers/shared/transferRules';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { bankSession } from '@/session/bankSession';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { CsvFilePicker } from './CsvFilePicker';
import { batchKind, isPaya } from './groupBatches';
import { GroupSource } from './GroupSource';

const noFile: { csvFile?: PickedFile } = {};

/** The first step of a group transfer from a file, which the bank reads. Nothing is sent to anybody yet. */
export default observer(function GroupTransferFileScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<TransferRoutes>>();
  const { type } = useRoute<RouteProp<TransferRoutes, 'GroupTransferFileScreen'>>().params;
  const wizard = `GROUP_TRANSFER ${type}` as const;
  const [{ csvFile }, change] = useStepInput(wizard, 1, noFile);
  const [sourceDeposit, setSourceDeposit] = useStepDeposit(wizard, 1, () =>
    firstSource(undefined, bankSession.state.selectedAccountDeposits),
  );
  const { isBusy, run } = useBusy();

  const handleNext = () =>
    run(async (isHere) => {
      if (!csvFile || !sourceDeposit) return;
      const { bankId } = businessStore.selectedBankDetailsObj;
      const reply = await batchTransferFile(bankId, batchKind(type), csvFile, sourceDeposit.depositNumber);
      if (!reply?.batchTransferData) {
        ToastItAlert(t(reply?.message || 'problem'));
        return;
      }
      if (!isHere()) return;
      const { otpRequest, batchTransferData, receivers } = reply;
      navigation.navigate('GroupFileTransferDetailsScreen', {
        csvFile,
        type,
        sourceDeposit,
        otpRequest,
        batchTransferData,
        receivers,
      });
    });

  return (
    <StepFrame
      title={t('GROUP_TRANSFER_FILE')}
      onCancel={() => navigation.navigate('Tabs', { screen: 'BankStack' })}
      heading={t(isPaya(type) ? 'SELECT_CSV_WITH_IBANS' : 'SELECT_CSV_WITH_DEPOSITS')}
      step={1}
      steps={2}
      isNextOff={!csvFile || !canPayFrom(sourceDeposit)}
      isBusy={isBusy}
      onNext={() => void handleNext()}
    >
      <View style={{ gap: 16, marginTop: 16 }}>
        <AppText style={{ fontSize: 14 }}>{t('SELECT_SOURCE_DEPOSIT')}</AppText>
        <GroupSource source={sourceDeposit} setSource={setSourceDeposit} />
        <CsvFilePicker
          file={csvFile}
          setFile={(file) => change({ csvFile: file })}
          attachmentTitle={t('SELECT_CSV_FILE')}
          containerStyle={{ maxWidth: undefined }}
        />
      </View>
    </StepFrame>
  );
});
