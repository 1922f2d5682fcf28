/*
 * Writes the texts that go with a chart: a heading with a title, a description and up to two
 * figures, and a notice for charts without data. Charts pass their whole report and choose the
 * size of the figures, which also decides whether the figures appear. A KPI is this heading alone.
 * Each part is left out when its value is missing, so sparse reports need no special care.
 */
import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ChartFigures } from '@/features/customers/report/reportItems';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { AppText } from '@/ui/text/AppText';
import { FittedText } from '@/ui/text/FittedText';

interface ReportHeadingProps {
  report: ChartFigures;
  /** The size of the figures; a heading without it has none. */
  figureSize?: number;
  /** The figures may take more than one line. */
  wraps?: boolean;
  /** Stands after the figures. */
  children?: ReactNode;
}

/** What a chart is about, and the figures that it stands for. */
export const ReportHeading = observer(function ReportHeading({
  report,
  figureSize,
  wraps,
  children,
}: ReportHeadingProps) {
  const { t } = useTranslation();
  const { title, description, data, total, dataType } = report;
  // Used for both `data` and `total`, so that the two are written alike.
  const figure = (value: number | string | undefined) => {
    const style = { fontSize: figureSize, fontWeight: '700' } as const;
    // A value of 0 or an empty text counts as no figure, and without a `dataType` it isn't known
    // how to write one.
    if (!value || !dataType) return null;
    // Money goes through CurrencyText. Of the others, only a percentage is changed: 12 becomes '12
    // %', while numbers and texts stand as they are.
    if (dataType === 'CURRENCY') return <CurrencyText style={style}>{value}</CurrencyText>;
    return <AppText style={style}>{dataType === 'PERCENT' ? `${value} %` : value}</AppText>;
  };
  return (
    <View style={{ gap: 4, paddingHorizontal: 16 }}>
      {title ? (
        <FittedText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '700' }}>
          {t(title)}
        </FittedText>
      ) : null}
      {description ? <AppText numberOfLines={1}>{t(description)}</AppText> : null}
      {figureSize ? (
        <View style={{ flexDirection: 'row', flexWrap: wraps ? 'wrap' : 'nowrap', alignItems: 'center' }}>
          {figure(data)}
          {data && total ? <AppText style={{ fontSize: figureSize }}>{' / '}</AppText> : null}
          {figure(total)}
          {children}
        </View>
      ) : null}
    </View>
  );
});

/** A figure without a chart. */
export function KPI({ report }: { report: ChartFigures }) {
  // The size is needed here, not just for looks: without it the heading would leave out the
  // figures, which are the point of a KPI.
  return <ReportHeading report={report} figureSize={14} wraps />;
}

/** Stands in the place of a chart that has nothing to show. */
export const NoChartData = observer(function NoChartData({ title }: { title?: string }) {
  // Takes only the title, so a description or figures in the report aren't shown beside the
  // notice.
  const { t } = useTranslation();
  return (
    <View style={{ alignItems: 'center', gap: 8, paddingHorizontal: 16 }}>
      {title ? (
        <AppText
          accessibilityRole="header"
          numberOfLines={2}
          adjustsFontSizeToFit
          style={{ fontSize: 16, fontWeight: '700', textAlign: 'center', color: preferencesStore.NEWCOLORS.minor }}
        >
          {t(title)}
        </AppText>
      ) : null}
      <AppText>{t('noDataAvailable')}</AppText>
    </View>
  );
});
