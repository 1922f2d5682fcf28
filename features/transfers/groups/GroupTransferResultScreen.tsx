import { useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { BatchTransferResult } from '@/api/bankTransfers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ReceiptScreen, useReceiptTime } from '@/features/banking/shared/orders/ReceiptScreen';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { GroupTransferCard } from './GroupTransferCard';

/** The transfers of a group, whichever list the bank has put them into. */
const transfersOf = ({ transferResults = [], transactions = [] }: BatchTransferResult) => [
  ...transferResults.map(({ amount, destinationDeposit, depositOwnerName }) => ({
    amount,
    accountNumber: destinationDeposit,
    ownerName: depositOwnerName,
    isDeposit: true,
    status: undefined,
  })),
  ...transactions.map(({ amount, ibanNumber, ownerName, status }) => ({
    amount,
    accountNumber: ibanNumber,
    ownerName,
    isDeposit: false,
    status,
  })),
];

/** The receipt of a group transfer. */
export default observer(function GroupTransferResultScreen() {
  const { t } = useTranslation();
  const { params } = useRoute<RouteProp<TransferRoutes, 'GroupTransferResultScreen'>>();
  const { result = {}, sourceDepositNumber, sumOfGroups } = params;
  const time = useReceiptTime();
  return (
    <ReceiptScreen
      amount={sumOfGroups}
      rows={[
        { label: t('SOURCE'), value: sourceDepositNumber, isNumber: true },
        { label: t('DATE_N_TIME'), value: time },
        result.transferId && { label: t('TRANSFER_ID'), value: result.transferId, isNumber: true },
      ]}
    >
      {transfersOf(result).map(({ status, ...transfer }, index) => (
        <GroupTransferCard key={index} {...transfer} status={status && `${t('STATUS')}: ${t(status)}`} />
      ))}
    </ReceiptScreen>
  );
});
