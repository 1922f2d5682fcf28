import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TransferSummary } from '@/features/transfers/shared/TransferSummary';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { rialText } from '@/ui/amounts/RialAmountText';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { BatchConfirmation } from './BatchConfirmation';
import { fileBatch } from './groupBatches';

/** Sends the transfers that the bank has read from a file. */
export default observer(function GroupFileTransferDetailsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { params } = useRoute<RouteProp<TransferRoutes, 'GroupFileTransferDetailsScreen'>>();
  const { csvFile, type, sourceDeposit, otpRequest, batchTransferData } = params;
  const sum = otpRequest?.serviceInfoBean.amount;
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
    </BatchConfirmation>
  );
});
