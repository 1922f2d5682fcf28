import { View } from 'react-native';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { AppText } from '@/ui/text/AppText';

interface SideAmountsProps {
  /** Already translated, like the other title. */
  creditTitle: string;
  credit: number;
  debitTitle: string;
  debit: number;
}

/** What stands on both sides of an account, next to each other. */
export const SideAmounts = ({ creditTitle, credit, debitTitle, debit }: SideAmountsProps) => (
  <View style={{ flexDirection: 'row', gap: 12 }}>
    {[[creditTitle, credit] as const, [debitTitle, debit] as const].map(([title, amount]) => (
      <View key={title} style={{ flex: 1, gap: 4 }}>
        <AppText style={{ fontSize: 12 }}>{title}</AppText>
        <CurrencyText isFitted style={{ fontSize: 14, fontWeight: '500' }}>
          {amount}
        </CurrencyText>
      </View>
    ))}
  </View>
);
