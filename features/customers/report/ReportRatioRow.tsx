/*
 * Draws one part of a whole: a translated title, a count and an amount of money where they are
 * present, and a thin bar beneath them. The caller hands in the total, and `base` picks which of
 * the two figures is measured against it. The bar is two nested views of equal height, the inner
 * one taking a percentage of the outer one's width.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { AppText } from '@/ui/text/AppText';
import { FittedText } from '@/ui/text/FittedText';
import type { RatioReport } from './reportItems';

interface ReportRatioRowProps {
  base: RatioReport['base'];
  item: NonNullable<RatioReport['chartData']>[number];
  /** What the bar measures against. */
  total?: number | string;
}

/** The share of a part in percent; none where there is nothing to measure against. */
function shareOf(part: number | string | undefined, total: number | string | undefined): number {
  // Figures may be strings, so both go through Number: '50' of 200 gives 25. A missing total
  // counts as 0, and the division then yields Infinity, or NaN when the part is 0 too.
  const share = (Number(part ?? 0) * 100) / Number(total ?? 0);
  // Infinity and NaN can't be a width, so they become 0. The limits hold a part larger than its
  // total, such as 12 of 8, at 100 instead of 150, and a negative one at 0.
  return Number.isFinite(share) ? Math.min(Math.max(share, 0), 100) : 0;
}

/** A part of a whole: its figures, and a bar as long as its share. */
export const ReportRatioRow = observer(function ReportRatioRow({ base, item, total }: ReportRatioRowProps) {
  const { t } = useTranslation();
  const { neutralLighter, primary } = preferencesStore.NEWCOLORS;
  // A count of 0 is falsy, so its text and the slash are left out, while the bar's track is still
  // drawn.
  const { itemTitle, itemNumber, itemCurrency } = item;
  return (
    <View style={{ gap: 6 }}>
      {itemTitle ? <AppText>{t(itemTitle)}</AppText> : null}
      <View style={{ flexDirection: 'row', gap: 4 }}>
        {itemNumber ? <FittedText style={{ maxWidth: '45%', fontWeight: '700' }}>{itemNumber}</FittedText> : null}
        {itemNumber && itemCurrency ? <AppText>/</AppText> : null}
        {itemCurrency ? (
          <CurrencyText numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.5} style={{ maxWidth: '45%' }}>
            {itemCurrency}
          </CurrencyText>
        ) : null}
      </View>
      <View style={{ height: 3, backgroundColor: neutralLighter }}>
        <View
          testID="share"
          style={{
            height: 3,
            width: `${shareOf(base === 'CURRENCY' ? itemCurrency : itemNumber, total)}%`,
            backgroundColor: primary,
          }}
        />
      </View>
    </View>
  );
});
