/*
 * Flattens several series into one list of bars, which `Bars` draws around a shared axis. Places
 * along the axis are scaled so that the first series fills the frame, and a longer series makes
 * the drawing wider than the frame, to be scrolled sideways.
 */
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { CompareReport } from '@/features/customers/report/reportItems';
import { SideScroller } from '@/ui/lists/SideScroller';
import { Bars } from './Bars';
import { ChartLegend } from './ChartLegend';
import { chartColour, placeOf, useChartWidth } from './chartShapes';
import { NoChartData, ReportHeading } from './ReportHeading';

/** Two or more series side by side: bars of the first stand on the axis, those of the others hang from it. */
export function CompareBars({ report }: { report: CompareReport }) {
  const { t } = useTranslation();
  const width = useChartWidth();
  const { title, chartData: series = [], dataTitles = [] } = report;
  // Negative values count as data too. Past this line there is at least one point, so the measures
  // below have something to work on.
  if (!series.some((points) => points.some(({ y }) => y !== 0))) return <NoChartData title={title} />;

  const frame = width - 40;
  const barWidth = (count: number) => (width - 120) / (count + 3);
  // Half of the widest bar stays free at either end. On a width of 390, six points give bars of 30
  // and a margin of 15.
  const margin = Math.max(...series.map((points) => barWidth(points.length))) / 2;
  // The frame has room for the first series. Longer ones can be swiped.
  const count = series[0].length;
  // A single point would make the range 0 and the division below impossible; from 0 to 2, place 1
  // lies in the middle. For six points in a frame of 350, place 1 lies at 15, place 6 at 335, and
  // a seventh at 399, beyond the frame.
  const [first, last] = count > 1 ? [1, count] : [0, 2];
  const bars = series.flatMap((points, index) =>
    points.map((point, place) => ({
      middle: margin + ((placeOf(point, place) - first) / (last - first)) * (frame - 2 * margin),
      width: barWidth(points.length),
      value: index ? -point.y : point.y,
      colour: chartColour(index),
    })),
  );
  return (
    <View style={{ gap: 12 }}>
      <ReportHeading report={report} figureSize={20} />
      <ChartLegend entries={dataTitles.map((name, index) => ({ colour: chartColour(index), label: t(name) }))} />
      <View style={{ alignSelf: 'center', width: frame }}>
        <SideScroller>
          <Bars bars={bars} width={Math.max(frame, ...bars.map(({ middle }) => middle + margin))} />
        </SideScroller>
      </View>
    </View>
  );
}
