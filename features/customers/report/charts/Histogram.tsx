/*
 * Spreads the points over the chart's width, one step apart, and leaves the drawing to `Bars`.
 */
import { View } from 'react-native';
import type { PointsReport } from '@/features/customers/report/reportItems';
import { Bars } from './Bars';
import { placeOf, useChartWidth } from './chartShapes';
import { ReportHeading } from './ReportHeading';

const SIDE_ROOM = 40;

/** A bar for each point, with its value above. */
export function Histogram({ report }: { report: PointsReport }) {
  const width = useChartWidth();
  const { chartData: points = [] } = report;
  const plot = width - 120;
  // One step more than there are points leaves room after the last. On a width of 390, five points
  // are 45 apart, with middles from 85 to 265. Bars are 33.75 wide, and as their divisor is larger
  // than the step's, neighbours at successive places don't touch.
  const step = plot / (points.length + 1);
  return (
    <View style={{ gap: 8, alignItems: 'stretch' }}>
      <ReportHeading report={report} figureSize={20} />
      <View style={{ alignItems: 'center' }}>
        <Bars
          width={width - 40}
          bars={points.map((point, index) => ({
            middle: SIDE_ROOM + placeOf(point, index) * step,
            width: plot / (points.length + 3),
            value: point.y,
            colour: '#6ab13d',
            label: point.y > 0 ? String(point.y) : undefined,
          }))}
        />
      </View>
    </View>
  );
}
