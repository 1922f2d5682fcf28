import { useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ReceiptScreen, useReceiptTime } from '@/features/banking/shared/orders/ReceiptScreen';
import { readSent } from '@/features/transfers/shared/transferBodies';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';

/** The receipt of a transfer to another bank. */
export default observer(function ExternalTransferResultScreen() {
  const { t } = useTranslation();
  const time = useReceiptTime();
  const { params } = useRoute<RouteProp<TransferRoutes, 'ExternalTransferResultScreen'>>();
  const { sourceDeposit, transferValues, method, reasonTitle, transferId, referenceId, transactionStatus } = params;
  const { destination, ownerName, description } = readSent(params);
  return (
    <ReceiptScreen
      isRevealed
      amount={transferValues.amount}
      rows={[
        { label: t('SOURCE'), value: sourceDeposit.depositNumber, isNumber: true },
        { label: t('DESTINATION'), value: destination, isNumber: true },
        { label: t('DESTINATION_DEPOSIT_OWNER'), value: ownerName },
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
