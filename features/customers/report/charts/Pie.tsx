/*
 * Draws points as a full pie or as a ring around a title, both with a legend below. Both hand
 * their points to `Slices`, which turns values into angles, draws the outlines as SVG paths and
 * lays the labels over them as text views. Colours go by a point's place in the data, and slices,
 * labels and legend all rely on that same index. Each chart checks for data before it draws, and
 * the two checks differ in how they treat negative values.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ChartPoint, PointsReport } from '@/features/customers/report/reportItems';
import { Path, Svg } from '@/ui/icons/svg';
import { leftToRightProps, leftToRightStyle } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { ChartLegend } from './ChartLegend';
import { chartColour, onCircle, slicePath, toSlices, useChartWidth } from './chartShapes';
import { NoChartData, ReportHeading } from './ReportHeading';

interface SlicesProps {
  points: readonly ChartPoint[];
  size: number;
  /** The radius of the hole. */
  hole?: number;
  /**
   * How far from the centre the labels lie: halfway to the rim in the pie, 15 beyond the hole in
   * the ring.
   */
  labelRadius: number;
  labelOf: (point: ChartPoint) => string;
}

/** The circle of a pie, each slice with its value across. */
const Slices = observer(function Slices({ points, size, hole = 0, labelRadius, labelOf }: SlicesProps) {
  const { minor } = preferencesStore.NEWCOLORS;
  // The viewBox starts at minus the radius, which puts (0, 0) at the centre, where slicePath
  // expects it. The labels are placed from the top left corner instead and must add the radius.
  const radius = size / 2;
  // Gives one slice for each point in the same order, even where the share is nothing, so an index
  // fits both lists.
  const slices = toSlices(points.map(({ y }) => y));
  return (
    <View {...leftToRightProps} style={[leftToRightStyle, { width: size, height: size }]}>
      <Svg width={size} height={size} viewBox={`${-radius} ${-radius} ${size} ${size}`}>
        {slices.map((slice, index) =>
          slice.till > slice.from ? (
            <Path key={index} d={slicePath(slice, radius, hole)} fill={chartColour(index)} />
          ) : null,
        )}
      </Svg>
      {slices.map(({ from, till }, index) => {
        // The angle halfway through the slice, clockwise from the top. A middle of 135 degrees
        // turns the text by (135 + 90) % 180 - 90 = -45.
        const middle = (from + till) / 2;
        // The label's box is 80 by 16, so half of each is taken off below to centre it on this
        // point.
        const { x, y } = onCircle(labelRadius, middle);
        // Along the rim, and never upside down.
        const turn = (((middle * 180) / Math.PI + 90) % 180) - 90;
        return (
          <View
            key={index}
            style={{
              position: 'absolute',
              start: radius + x - 40,
              top: radius + y - 8,
              width: 80,
              height: 16,
              alignItems: 'center',
              justifyContent: 'center',
              transform: [{ rotate: `${turn.toFixed(1)}deg` }],
            }}
          >
            <AppText style={{ fontSize: 10, color: minor }}>{labelOf(points[index])}</AppText>
          </View>
        );
      })}
    </View>
  );
});

function PieLegend({ points }: { points: readonly ChartPoint[] }) {
  // The index is taken before points are dropped, which keeps the colours in step with the slices:
  // for 0, 5 and 5 the entries use colours 1 and 2.
  const entries = points.flatMap(({ x, y }, index) => (y > 0 ? [{ colour: chartColour(index), label: x }] : []));
  return <ChartLegend entries={entries} />;
}

/**
 * Empty for a point without a slice, whose label would otherwise lie on the border between its
 * neighbours.
 */
const positiveLabel = ({ y }: ChartPoint) => (y > 0 ? String(y) : '');
/**
 * Writes 0 and negative values as well, since a ring can be made of negative values alone.
 */
const everyLabel = ({ y }: ChartPoint) => String(y);

/** A slice for each point above 0. */
export function Pie({ report }: { report: PointsReport }) {
  const size = useChartWidth() * 0.7;
  const { title, chartData: points = [] } = report;
  // Must come before the slices: given only negative values, toSlices would still divide the
  // circle among them.
  if (!points.some(({ y }) => y > 0)) return <NoChartData title={title} />;
  return (
    <View style={{ gap: 16 }}>
      <ReportHeading report={report} />
      <View style={{ alignItems: 'center' }}>
        <Slices points={points} size={size} labelRadius={size / 4} labelOf={positiveLabel} />
      </View>
      <PieLegend points={points} />
    </View>
  );
}

/** A ring around its title. */
export const CirclePie = observer(function CirclePie({ report }: { report: PointsReport }) {
  const { t } = useTranslation();
  const width = useChartWidth();
  const { title, chartData: points = [] } = report;
  // Also true for an empty list. Negative values pass, and without any positive one the ring is
  // shared out by their size.
  if (points.every(({ y }) => y === 0)) return <NoChartData title={title} />;
  // On a width of 390 the ring reaches from 78 to 136.5 and the labels lie at 93. The title, 136.5
  // wide, fits into the hole's 156.
  const hole = width * 0.2;
  return (
    <View style={{ gap: 16 }}>
      <View style={{ alignItems: 'center', justifyContent: 'center' }}>
        <Slices points={points} size={width * 0.7} hole={hole} labelRadius={hole + 15} labelOf={everyLabel} />
        {title ? (
          <AppText
            accessibilityRole="header"
            numberOfLines={2}
            adjustsFontSizeToFit
            style={{
              position: 'absolute',
              width: width * 0.35,
              fontSize: 14,
              fontWeight: '700',
              textAlign: 'center',
              color: preferencesStore.NEWCOLORS.minor,
            }}
          >
            {t(title)}
          </AppText>
        ) : null}
      </View>
      <PieLegend points={points} />
    </View>
  );
});
