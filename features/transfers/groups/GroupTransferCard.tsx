import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { Panel } from '@/ui/cards/Panel';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';

interface GroupTransferCardProps {
  amount: number | string;
  /** An IBAN, or the number of a deposit, which stands before its owner's name. */
  accountNumber: string;
  isDeposit: boolean;
  ownerName: string;
  /** Already translated. */
  status?: string;
  /** Stands after the amount. */
  actions?: ReactNode;
}

/** One transfer of a group. */
export const GroupTransferCard = observer(function GroupTransferCard({
  amount,
  accountNumber,
  isDeposit,
  ownerName,
  status,
  actions,
}: GroupTransferCardProps) {
  return (
    <Panel style={{ gap: 8 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
        <RialAmountText style={{ flexShrink: 1, fontSize: 14, fontWeight: '700' }}>{amount}</RialAmountText>
        {actions}
      </View>
      <View
        style={{ flexDirection: isDeposit ? 'row-reverse' : 'row', justifyContent: 'space-between', columnGap: 12 }}
      >
        <AppText style={{ flexShrink: 1, fontSize: 12 }}>{ownerName}</AppText>
        <AppText style={{ fontSize: 12 }}>{leftToRightText(accountNumber)}</AppText>
      </View>
      {status ? <AppText style={{ fontSize: 12 }}>{status}</AppText> : null}
    </Panel>
  );
});
