import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Expense } from '@/api/expenses';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { RecordCard } from '@/ui/cards/RecordCard';
import { DateText } from '@/ui/dates/DateText';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface ExpenseCardProps {
  expenseData: Expense;
  icon: IconName;
  /** The same functions for all rows, so that rows on the screen aren't redrawn. */
  onPress: (expense: Expense) => void;
}

/** An expense or an income in the list. */
export const ExpenseCard = observer(function ExpenseCard({ expenseData, icon, onPress }: ExpenseCardProps) {
  const { name, date, createDate, amount } = expenseData;
  return (
    <RecordCard onPress={() => onPress(expenseData)}>
      <Badge size={53} radius={10} fill={Palette.primaryLighter}>
        <AppIcon name={icon} size={24} ink={Palette.neutralDarkest} />
      </Badge>
      <View style={{ flex: 1, gap: 4 }}>
        <AppText numberOfLines={1} style={{ fontSize: 14, lineHeight: 22, fontWeight: '500' }}>
          {name}
        </AppText>
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 }}>
          <DateText value={date || createDate} style={{ fontSize: 12 }} />
          <CurrencyText style={{ marginStart: 'auto', fontSize: 14, fontWeight: '700' }}>{amount}</CurrencyText>
        </View>
      </View>
    </RecordCard>
  );
});
