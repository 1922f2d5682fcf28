import { observer } from 'mobx-react-lite';
import type { BatchTransferResult } from '@/api/bankTransfers';
import { useTranslation } from '@/core/translations/LanguageProvider';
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

/** Who gets how much of a group transfer. */
export const GroupReceivers = observer(function GroupReceivers({ result }: { result: BatchTransferResult }) {
  const { t } = useTranslation();
  return transfersOf(result).map(({ status, ...transfer }, index) => (
    <GroupTransferCard key={index} {...transfer} status={status && `${t('STATUS')}: ${t(status)}`} />
  ));
});
