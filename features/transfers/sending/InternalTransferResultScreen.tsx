import { useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ReceiptScreen, useReceiptTime } from '@/features/banking/shared/orders/ReceiptScreen';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { rialText } from '@/ui/amounts/RialAmountText';

/** The receipt of a transfer inside the bank. */
export default observer(function InternalTransferResultScreen() {
  const { t } = useTranslation();
  const time = useReceiptTime();
  const { sourceDeposit, transferValues, transferResult, ownerName } =
    useRoute<RouteProp<TransferRoutes, 'InternalTransferResultScreen'>>().params;
  const { amount, destinationDeposit, sourceComment, destinationComment } = transferValues;
  const fee = transferResult?.commissionResultInfo?.commissionAmount;
  const serialNumber = transferResult?.serialNumber;
  return (
    <ReceiptScreen
      isRevealed
      amount={amount}
      rows={[
        { label: t('SOURCE'), value: sourceDeposit.depositNumber, isNumber: true },
        { label: t('DESTINATION'), value: destinationDeposit, isNumber: true },
        { label: t('DESTINATION_DEPOSIT_OWNER'), value: ownerName },
        { label: t('DATE_N_TIME'), value: time },
        fee ? { label: t('COMMISSION_AMOUNT'), value: rialText(fee) } : undefined,
        serialNumber && { label: t('TRANSACTION_SERIAL'), value: serialNumber, isNumber: true },
        sourceComment && { label: t('SOURCE_COMMENT'), value: sourceComment, isBelow: true },
        destinationComment && { label: t('DESTINATION_COMMENT'), value: destinationComment, isBelow: true },
      ]}
    />
  );
});
