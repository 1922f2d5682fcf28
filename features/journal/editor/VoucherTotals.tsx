import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface VoucherTotalsProps {
  debitTotal: number;
  creditTotal: number;
  /** One of the amounts is invalid. */
  hasError: boolean;
  isBalanced: boolean;
}

/** What both sides of a voucher add up to, on red as long as they differ. */
export const VoucherTotals = observer(function VoucherTotals({
  debitTotal,
  creditTotal,
  hasError,
  isBalanced,
}: VoucherTotalsProps) {
  const { t } = useTranslation();
  const { minor, neutralBody } = preferencesStore.NEWCOLORS;
  const text = { fontSize: 12, fontWeight: '500', color: isBalanced ? minor : Palette.neutralDarkest } as const;
  const side = (title: string, total: number) => (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 4 }}>
      <AppText style={text}>{`${title}:`}</AppText>
      {hasError ? (
        <AppText style={text}>{t('largeNumberError')}</AppText>
      ) : (
        <CurrencyText style={text}>{total}</CurrencyText>
      )}
    </View>
  );
  return (
    <View
      style={{
        flexDirection: 'row',
        flexWrap: 'wrap',
        justifyContent: 'space-between',
        columnGap: 16,
        paddingHorizontal: 16,
        paddingVertical: 8,
        backgroundColor: isBalanced ? neutralBody : Palette.errorLight,
      }}
    >
      {side(t('DEBIT'), debitTotal)}
      {side(t('CREDIT'), creditTotal)}
    </View>
  );
});
