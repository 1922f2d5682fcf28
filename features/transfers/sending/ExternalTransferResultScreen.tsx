import { useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ReceiptScreen, useReceiptTime } from '@/features/banking/shared/orders/ReceiptScreen';
import { getOwnerName } from '@/features/transfers/shared/receiptTexts';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';

/** The receipt of a transfer to another bank. */
export default observer(function ExternalTransferResultScreen() {
  const { t } = useTranslation();
  const time = useReceiptTime();
  const { sourceDeposit, transferValues, method, reasonTitle, transferId, referenceId, transactionStatus } =
    useRoute<RouteProp<TransferRoutes, 'ExternalTransferResultScreen'>>().params;
  const { destination, description } = partsOf(transferValues);
  return (
    <ReceiptScreen
      isRevealed
      amount={transferValues.amount}
      rows={[
        { label: t('SOURCE'), value: sourceDeposit.depositNumber, isNumber: true },
        { label: t('DESTINATION'), value: destination, isNumber: true },
        { label: t('DESTINATION_DEPOSIT_OWNER'), value: getOwnerName(transferValues) },
        { label: t('DATE_N_TIME'), value: time },
        { label: t('TRANSFER_METHOD'), value: t(method) },
        transferId && { label: t('TRANSFER_ID'), value: transferId, isNumber: true },
        referenceId && { label: t('REFERENCE_ID'), value: referenceId, isNumber: true },
        transactionStatus && { label: t('TRANSACTION_STATUS'), value: t(transactionStatus) },
        reasonTitle && { label: t('REASON'), value: t(reasonTitle) },
        description && { label: t('TRANSFER_DESCRIPTION'), value: description, isBelow: true },
      ]}
    />
  );
});

/** Each way has names of its own for the same things. */
function partsOf(sent: TransferRoutes['ExternalTransferResultScreen']['transferValues']) {
  if ('ibanNumber' in sent) return { destination: sent.ibanNumber, description: sent.transferDescription };
  if ('destinationIBAN' in sent) return { destination: sent.destinationIBAN, description: sent.sourceDescription };
  return { destination: sent.destinationIbanNumber };
}
