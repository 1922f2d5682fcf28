import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { AccountBalanceSummary } from '@/api/ledger';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { SignedAmountText } from '@/ui/amounts/SignedAmountText';
import { Card } from '@/ui/cards/Card';
import { AppText } from '@/ui/text/AppText';

const row = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'space-between',
  columnGap: 8,
} as const;

/** What was posted to an account in a year, and what is left. */
export const SummaryCard = observer(function SummaryCard({ summary }: { summary: AccountBalanceSummary }) {
  const { t } = useTranslation();
  const strong = { fontSize: 14, fontWeight: '700' } as const;
  return (
    <Card style={{ padding: 12, gap: 8 }}>
      {(['totalDebit', 'totalCredit'] as const).map((side) => (
        <View key={side} style={row}>
          <AppText>{t(side)}</AppText>
          <CurrencyText>{summary[side]}</CurrencyText>
        </View>
      ))}
      <View
        style={[row, { padding: 10, borderWidth: 1, borderRadius: 10, borderColor: preferencesStore.NEWCOLORS.border }]}
      >
        <AppText style={strong}>{t('REMAINING')}</AppText>
        <SignedAmountText style={strong}>{summary.totalCurrentBalance}</SignedAmountText>
      </View>
    </Card>
  );
});
