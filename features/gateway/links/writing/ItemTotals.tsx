/*
 * Shows how many items were chosen and what they cost together, in a strip that the item step and
 * the details step use as their footer. totalsOfLines does the sums, so both steps show totals
 * worked out by the same rule.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { rialText } from '@/ui/amounts/RialAmountText';
import { AppText } from '@/ui/text/AppText';
import { totalsOfLines } from './itemLines';

interface ItemTotalsProps {
  /**
   * Borrowed from totalsOfLines, so the strip accepts whatever the sum accepts: counts still held
   * as text in the item step, and counts turned into numbers in the step after it.
   */
  items: Parameters<typeof totalsOfLines>[0];
}

/** The strip under the steps of a link that sells items. */
export const ItemTotals = observer(function ItemTotals({ items }: ItemTotalsProps) {
  const { t } = useTranslation();
  // Draws nothing without items, as for an event link. The return has to stay below the hook,
  // because hooks must run in the same order on each render.
  if (!items.length) return null;
  const { count, price } = totalsOfLines(items);
  return (
    <View
      style={{
        flexDirection: 'row',
        flexWrap: 'wrap',
        justifyContent: 'space-between',
        gap: 8,
        paddingHorizontal: 16,
        paddingTop: 12,
        borderTopWidth: 1,
        borderColor: preferencesStore.NEWCOLORS.border,
      }}
    >
      <AppText>{`${t('TOTAL_COUNT')}: ${count}`}</AppText>
      <AppText style={{ fontWeight: '700' }}>{`${t('TOTAL_PRICE_OF_SELECTED_ITEMS')}: ${rialText(price)}`}</AppText>
    </View>
  );
});
