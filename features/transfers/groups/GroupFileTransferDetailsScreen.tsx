import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { newestDeposit } from '@/features/banking/shared/deposits/chosenDeposit';
import { useBalances } from '@/features/banking/shared/deposits/useBalances';
import { TransferSummary } from '@/features/transfers/shared/TransferSummary';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { rialText } from '@/ui/amounts/RialAmountText';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { BatchConfirmation } from './BatchConfirmation';
import { fileBatch } from './groupBatches';
import { GroupReceivers } from './GroupReceivers';

/** Sends the transfers that the bank has read from a file. */
export default observer(function GroupFileTransferDetailsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { params } = useRoute<RouteProp<TransferRoutes, 'GroupFileTransferDetailsScreen'>>();
  const { csvFile, type, sourceDeposit, otpRequest, batchTransferData, receivers } = params;
  const sum = otpRequest?.serviceInfoBean.amount;
  const balance = useBalances().known(newestDeposit(sourceDeposit).availableBalance);
  const file = { label: t('SELECT_CSV_FILE'), value: csvFile.fileName };
  return (
    <BatchConfirmation
      type={type}
      title={t('GROUP_TRANSFER_FILE')}
      source={sourceDeposit}
      sum={sum}
      about={file}
      codeRequest={otpRequest}
      toRequest={(details) => fileBatch(type, batchTransferData, details)}
    >
      <TransferSummary
        onEdit={() => navigation.goBack()}
        rows={[
          file,
          sum !== undefined && { label: t('TOTAL'), value: rialText(sum) },
          { label: t('SOURCE_DEPOSIT'), value: sourceDeposit.depositNumber, isNumber: true },
        ]}
      />
      {sum !== undefined && balance !== undefined && sum > balance ? (
        <AppText accessibilityRole="alert" style={{ color: preferencesStore.NEWCOLORS.errorRed }}>
          {t('FILE_ABOVE_BALANCE')}
        </AppText>
      ) : null}
      {/* A colleague may have written the file, with a number of their own in it. */}
      {receivers ? <GroupReceivers result={receivers} /> : null}
    </BatchConfirmation>
  );
});
