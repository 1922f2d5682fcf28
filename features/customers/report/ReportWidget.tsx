/*
 * Picks the drawing for one report item by its `type` and puts it on a card. The ratio list is
 * laid out here, one row for each part, while the other kinds are handed to their chart
 * components. A kind that draws nothing yields null, and the card is then left out as well.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { Card } from '@/ui/cards/Card';
import { AppText } from '@/ui/text/AppText';
import { FittedText } from '@/ui/text/FittedText';
import { CompareBars } from './charts/CompareBars';
import { Histogram } from './charts/Histogram';
import { CirclePie, Pie } from './charts/Pie';
import { KPI } from './charts/ReportHeading';
import { Trend } from './charts/Trend';
import type { RatioReport, ReportItem } from './reportItems';
import { ReportRatioRow } from './ReportRatioRow';

/** A card of a report, of whatever kind; nothing for a chart without data or a kind that the app doesn't know. */
export function ReportWidget({ report }: { report: ReportItem }) {
  // Called as a plain function and not rendered as an element, because only then can a null be
  // seen here. An element would be truthy even if it drew nothing, and an empty card would remain.
  const content = draw(report);
  return content ? <Card style={{ paddingVertical: 16, overflow: 'hidden' }}>{content}</Card> : null;
}

function draw(report: ReportItem) {
  if (report.type === 'HORIZONTAL_RATIO') return <Ratio report={report} />;
  if (report.type === 'KPI') return <KPI report={report} />;
  // The two kinds above are drawn without chart data, so they must be handled before this line. A
  // missing list and an empty one both stop here. For COMPARE_BARS only the outer list is counted,
  // so series without points still reach their chart.
  if (!report.chartData?.length) return null;
  // The type allows no other kinds, but data can still bring one at run time, such as 'MAP'. It
  // falls through to the default and gets no card.
  switch (report.type) {
    case 'HISTOGRAM':
      return <Histogram report={report} />;
    case 'TREND':
      return <Trend report={report} />;
    case 'PIE':
      return <Pie report={report} />;
    case 'CIRCLE':
      return <CirclePie report={report} />;
    case 'COMPARE_BARS':
      return <CompareBars report={report} />;
    default:
      return null;
  }
}

const Ratio = observer(function Ratio({ report }: { report: RatioReport }) {
  const { t } = useTranslation();
  // Without chart data the title and the total still stand, with no rows below. The same `base`
  // goes to each row and also picks the total, so that counts are never measured against money.
  const { title, totalTitle, totalNumber, totalCurrency, base = 'NUMBER', chartData = [] } = report;
  return (
    <View style={{ gap: 12, paddingHorizontal: 16 }}>
      {title ? (
        <FittedText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '700' }}>
          {t(title)}
        </FittedText>
      ) : null}
      {totalTitle ? (
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 }}>
          <AppText>{`${t(totalTitle)}:`}</AppText>
          {totalNumber ? <AppText style={{ fontWeight: '700' }}>{totalNumber}</AppText> : null}
          {totalNumber && totalCurrency ? <AppText>/</AppText> : null}
          {totalCurrency ? <CurrencyText>{totalCurrency}</CurrencyText> : null}
        </View>
      ) : null}
      <View style={{ height: StyleSheet.hairlineWidth, backgroundColor: preferencesStore.NEWCOLORS.neutralLighter }} />
      {chartData.map((item, index) => (
        <ReportRatioRow key={index} base={base} item={item} total={base === 'CURRENCY' ? totalCurrency : totalNumber} />
      ))}
    </View>
  );
});
