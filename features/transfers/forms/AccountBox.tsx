import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { RecordCard } from '@/ui/cards/RecordCard';
import { AppText } from '@/ui/text/AppText';

interface AccountBoxProps {
  /** Stands before the texts, 24 wide. */
  sign: ReactNode;
  title: ReactNode;
  subtitle: ReactNode;
  balance?: number;
}

/** A card, a deposit or an IBAN that takes part in a transfer. */
export const AccountBox = observer(function AccountBox({ sign, title, subtitle, balance }: AccountBoxProps) {
  const { border } = preferencesStore.NEWCOLORS;
  return (
    <RecordCard>
      <View style={{ padding: 8, borderWidth: 1, borderRadius: 10, borderColor: border }}>{sign}</View>
      <View style={{ flex: 1, gap: 6 }}>
        {typeof title === 'string' ? <AppText style={{ fontSize: 14, fontWeight: '700' }}>{title}</AppText> : title}
        {typeof subtitle === 'string' ? (
          <AppText numberOfLines={1} style={{ fontSize: 12 }}>
            {subtitle}
          </AppText>
        ) : (
          subtitle
        )}
        <RialAmountText style={{ fontWeight: '700' }}>{balance}</RialAmountText>
      </View>
    </RecordCard>
  );
});
