import { useWindowDimensions } from 'react-native';
import type { ChartPoint } from '@/features/customers/report/reportItems';
import { MAX_WIDTH } from '@/ui/look/layout';

const palette = [
  'gold',
  'tomato',
  'orange',
  'cyan',
  'dodgerblue',
  'yellowgreen',
  'lightgreen',
  'darkcyan',
  'crimson',
  'indigo',
];

/** The colour of a slice or a series by its place in the data. */
export const chartColour = (index: number): string => palette[index % palette.length];

/** The width of the screen that charts take their measures from. */
export const useChartWidth = (): number => Math.min(useWindowDimensions().width, MAX_WIDTH);

/** Where a point lies along the axis: names stand one after the other, from 1 on. */
export const placeOf = ({ x }: ChartPoint, index: number): number => (typeof x === 'number' ? x : index + 1);

/** Turns values into distances from the top of an area in which all of them have room. */
export function verticalScale(values: readonly number[], height: number): (value: number) => number {
  const top = Math.max(...values);
  const bottom = Math.min(...values);
  return (value) => ((top - value) / (top - bottom || 1)) * height;
}

interface Slice {
  /** In radians, clockwise from the top. */
  from: number;
  till: number;
}

/** Divides the circle among the values above 0; without any, among the others by their size. */
export function toSlices(values: readonly number[]): Slice[] {
  const positive = values.map((value) => Math.max(value, 0));
  const weights = positive.some(Boolean) ? positive : values.map(Math.abs);
  const whole = weights.reduce((sum, weight) => sum + weight, 0) || 1;
  let till = 0;
  return weights.map((weight) => {
    const from = till;
    till += (weight / whole) * 2 * Math.PI;
    return { from, till };
  });
}

/** A point on a circle around (0, 0). */
export const onCircle = (radius: number, angle: number) => ({
  x: radius * Math.sin(angle),
  y: -radius * Math.cos(angle),
});

/** The outline of a slice around (0, 0), with a hole where `inner` isn't 0. */
export function slicePath({ from, till }: Slice, outer: number, inner: number): string {
  // A full circle must stop just before its start, or nothing is drawn.
  const end = Math.min(till, from + 2 * Math.PI - 0.0001);
  const isLarge = end - from > Math.PI ? 1 : 0;
  const at = (radius: number, angle: number) => {
    const { x, y } = onCircle(radius, angle);
    return `${x.toFixed(2)} ${y.toFixed(2)}`;
  };
  return [
    `M${at(outer, from)}A${outer} ${outer} 0 ${isLarge} 1 ${at(outer, end)}`,
    inner ? `L${at(inner, end)}A${inner} ${inner} 0 ${isLarge} 0 ${at(inner, from)}Z` : 'L0 0Z',
  ].join('');
}
