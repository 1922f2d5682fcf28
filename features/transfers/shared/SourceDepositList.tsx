import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { DepositBean } from '@/api/bankDeposits';
import { DepositPicker } from '@/features/banking/shared/deposits/DepositPicker';
import { bankSession } from '@/session/bankSession';
import { canPayFrom } from './transferRules';

interface SourceDepositListProps {
  selectedDeposit: Partial<DepositBean> | undefined;
  /** Takes a deposit that can pay: a press on any other does nothing. */
  handleSelectDeposit: (deposit: DepositBean) => void;
  /** What can at least be taken out; any balance will do without it. */
  minAccountBalance?: number;
  /** Those with the most to take out come first; else they stand as the bank has them. */
  isRichestFirst?: boolean;
  /** Can't be changed while the payment is being sent. */
  isPaying?: boolean;
}

/** The deposits of the selected account, to choose the one that pays. It scrolls by itself. */
export const SourceDepositList = observer(function SourceDepositList({
  selectedDeposit,
  handleSelectDeposit,
  minAccountBalance,
  isRichestFirst,
  isPaying,
}: SourceDepositListProps) {
  const deposits = bankSession.state.selectedAccountDeposits;
  const richestFirst = () =>
    [...deposits].sort((first, second) => (second.availableBalance ?? 0) - (first.availableBalance ?? 0));
  return (
    <View style={{ flex: 1, pointerEvents: isPaying ? 'none' : 'auto' }}>
      <DepositPicker
        deposits={isRichestFirst ? richestFirst() : deposits}
        chosen={selectedDeposit}
        shows="availableBalance"
        isUnavailable={(deposit) => !canPayFrom(deposit, minAccountBalance)}
        onPress={(deposit) => canPayFrom(deposit, minAccountBalance) && handleSelectDeposit(deposit)}
      />
    </View>
  );
});
