/*
 * Draws the points as one SVG line, below a heading that also carries the change in percent with
 * an arrow. The trend's direction decides the icon and one colour, shared by the arrow, the
 * percentage and the line. Points are scaled to the width and height first and then joined into a
 * single path.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import type { PointsReport } from '@/features/customers/report/reportItems';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { Path, Svg } from '@/ui/icons/svg';
import { leftToRightProps, leftToRightStyle } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { placeOf, useChartWidth, verticalScale } from './chartShapes';
import { ReportHeading } from './ReportHeading';

const HEIGHT = 120;
/**
 * Also the distance kept from the top and bottom edges, so that the line isn't cut at its
 * extremes: in a height of 120 it runs between 2 and 118.
 */
const STROKE = 2;

/** A line through the points, in the colour of its direction. */
export const Trend = observer(function Trend({ report }: { report: PointsReport }) {
  const { errorRed, neutralLighter, primary } = preferencesStore.NEWCOLORS;
  const width = useChartWidth();
  const { chartData: points = [], trendDirection, trendPercent } = report;
  const looks: Record<string, { icon: IconName; colour: string }> = {
    UP: { icon: 'trending-up', colour: primary },
    DOWN: { icon: 'trending-down', colour: errorRed },
  };
  // A missing direction, or one other than UP and DOWN, counts as flat.
  const { icon, colour } = looks[trendDirection ?? ''] ?? { icon: 'trending-flat', colour: neutralLighter };

  const lineWidth = width - 40;
  const step = lineWidth / (points.length + 1);
  // No 0 is added to the values, so the lowest and highest points use the full height: 100 and 102
  // lie as far apart as 0 and 2. Equal values give a level line at the top.
  const toTop = verticalScale(
    points.map(({ y }) => y),
    HEIGHT - 2 * STROKE,
  );
  // The separator is the SVG command for a line, and the M for the start is added below. On a
  // width of 390, six points that begin with their lowest and highest value start the path as
  // 'M50.0 118.0L100.0 2.0'.
  const line = points
    .map((point, index) => `${(placeOf(point, index) * step).toFixed(1)} ${(STROKE + toTop(point.y)).toFixed(1)}`)
    .join('L');
  return (
    <View style={{ gap: 8 }}>
      <ReportHeading report={report} figureSize={14} wraps>
        {trendPercent ? (
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 4, marginStart: 8 }}>
            <AppIcon name={icon} size={16} ink={colour} />
            <AppText style={{ color: colour }}>{`${trendPercent} %`}</AppText>
          </View>
        ) : null}
      </ReportHeading>
      <View {...leftToRightProps} style={leftToRightStyle}>
        <View aria-hidden style={{ marginStart: -(width - 120) / ((points.length + 1) * 2) }}>
          <Svg width={lineWidth} height={HEIGHT} fill="none">
            <Path d={`M${line}`} stroke={colour} strokeWidth={STROKE} strokeLinecap="round" strokeLinejoin="round" />
          </Svg>
        </View>
      </View>
    </View>
  );
});
