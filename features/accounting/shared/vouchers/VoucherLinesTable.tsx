import { observer } from 'mobx-react-lite';
import { useWindowDimensions, View } from 'react-native';
import type { CoaNode } from '@/api/chartOfAccounts';
import type { VoucherItem } from '@/api/vouchers';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { alignEnd } from '@/ui/look/alignment';
import { AppText } from '@/ui/text/AppText';
import { Tooltip } from '@/ui/text/Tooltip';
import { getAccountName } from './voucherOrder';

interface VoucherLinesTableProps {
  /** In the order in which they are to stand: `useOrderedLines`. */
  lines: readonly VoucherItem[];
  /** The chart that names the accounts. */
  coaJson: readonly CoaNode[];
  /** Other lines of the voucher stand above these, with the headings. */
  isContinued?: boolean;
}

const account = { width: '30%' } as const;
const amount = { flex: 1, fontSize: 12, textAlign: alignEnd } as const;

/** The lines of a voucher: account, debit, credit. A tap on an account tells where in the chart it stands. */
export const VoucherLinesTable = observer(function VoucherLinesTable({
  lines,
  coaJson,
  isContinued,
}: VoucherLinesTableProps) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const { border, neutralDarker } = preferencesStore.NEWCOLORS;
  const row = { flexDirection: 'row', alignItems: 'center', gap: 8 } as const;
  const head = { fontSize: 12, fontWeight: '700' } as const;
  return (
    <View>
      {isContinued ? null : (
        <View style={[row, { minHeight: 32 }]}>
          <AppText style={[account, head]}>{t('accounts')}</AppText>
          <AppText style={[amount, head]}>{t('debitAmount')}</AppText>
          <AppText style={[amount, head]}>{t('creditAmount')}</AppText>
        </View>
      )}
      {lines.map((line, place) => {
        const { title, tooltipMsg } = getAccountName(line, coaJson, t);
        return (
          <View
            key={line._id ?? place}
            style={[row, (isContinued || place > 0) && { borderTopWidth: 1, borderColor: border }]}
          >
            <View style={account}>
              {title ? (
                <Tooltip message={tooltipMsg} maxWidth={width - 40}>
                  <View style={{ minHeight: 44, justifyContent: 'center' }}>
                    <AppText style={{ fontSize: 11, color: neutralDarker }}>{title}</AppText>
                  </View>
                </Tooltip>
              ) : (
                <View style={{ height: 44 }} />
              )}
            </View>
            {[line.debitAmount, line.creditAmount].map((sum, side) =>
              sum ? (
                <CurrencyText key={side} isFitted noCurrency style={amount}>
                  {sum}
                </CurrencyText>
              ) : (
                <View key={side} style={{ flex: 1 }} />
              ),
            )}
          </View>
        );
      })}
    </View>
  );
});
