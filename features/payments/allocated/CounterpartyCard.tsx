import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { RecordCard } from '@/ui/cards/RecordCard';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';

interface CounterpartyCardProps {
  name?: string;
  /** Chooses somebody else. */
  onPress?: () => void;
  /** The amounts that matter here. */
  children?: ReactNode;
}

/** Whose money it is. */
export const CounterpartyCard = observer(function CounterpartyCard({ name, onPress, children }: CounterpartyCardProps) {
  return (
    <RecordCard onPress={onPress} style={{ minHeight: 56 }}>
      <View style={{ flex: 1, gap: 4 }}>
        <AppText numberOfLines={1} style={{ fontSize: 14, fontWeight: '700' }}>
          {name}
        </AppText>
        {children}
      </View>
      {onPress ? <AppIcon name={isRtl() ? 'chevron-left' : 'chevron-right'} size={16} /> : null}
    </RecordCard>
  );
});

interface LabelledAmountProps {
  /** Already translated. */
  label: string;
  amount: number;
  colour?: string;
}

export const LabelledAmount = observer(function LabelledAmount({ label, amount, colour }: LabelledAmountProps) {
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 4 }}>
      <AppText style={{ color: colour }}>{`${label}:`}</AppText>
      <CurrencyText style={{ fontWeight: '700', color: colour }}>{amount}</CurrencyText>
    </View>
  );
});
