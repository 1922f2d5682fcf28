import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Check } from '@/api/checks';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { AppText } from '@/ui/text/AppText';

interface ChecksTotalsProps {
  type: Check['type'];
  /** All cheques that the list's filters leave. */
  total?: number;
  /** What the books say of cheques of this type. */
  inBooks?: number;
}

/** What the listed cheques come to, beside what stands in the books. */
export const ChecksTotals = observer(function ChecksTotals({ type, total, inBooks }: ChecksTotalsProps) {
  const { t } = useTranslation();
  const { border, major } = preferencesStore.NEWCOLORS;
  if (total === undefined) return null;
  const isIssued = type === 'ISSUED';
  const notes = t(isIssued ? 'CHECKS_MENU_PAYABLE_NOTES' : 'CHECKS_MENU_RECEIVABLE_NOTES');
  const inBooksTitle = t(
    isIssued ? 'CHECKS_LIST_ACCOUNTING_PAYABLE_NOTES_TOTAL' : 'CHECKS_LIST_ACCOUNTING_RECEIVABLE_NOTES_TOTAL',
  );
  return (
    <View
      style={{
        gap: 8,
        paddingHorizontal: 16,
        paddingVertical: 12,
        borderTopWidth: 1,
        borderColor: border,
        backgroundColor: major,
      }}
    >
      <TotalRow title={`${t('CHECKS_LIST_GRAND_TOTAL')} - ${notes}`} amount={total} />
      {inBooks === undefined ? null : (
        <>
          <View style={{ height: 0, borderTopWidth: 1, borderStyle: 'dashed', borderColor: border }} />
          <TotalRow title={inBooksTitle} amount={Math.abs(inBooks)} />
        </>
      )}
    </View>
  );
});

function TotalRow({ title, amount }: { title: string; amount: number }) {
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 }}>
      <AppText style={{ flexShrink: 1, fontSize: 12 }}>{title}</AppText>
      <CurrencyText style={{ marginStart: 'auto', fontSize: 14, fontWeight: '700' }}>{amount}</CurrencyText>
    </View>
  );
}
