/*
 * Places bars by absolute position around a horizontal axis, positive values above it and negative
 * ones below. Callers work out the middle, width and colour of each bar, and this code only turns
 * values into heights. All bars share one scale, so their heights can be compared.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { leftToRightProps, leftToRightStyle } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { verticalScale } from './chartShapes';

interface Bar {
  /** The middle of the bar, from the left. */
  middle: number;
  width: number;
  value: number;
  colour: string;
  label?: string;
}

const HEIGHT = 200;
/**
 * Kept free at the top and at the bottom, as a label stands above its bar and would otherwise
 * leave the area at the tallest one.
 */
const LABEL_ROOM = 20;

/** Bars that stand on, or hang from, an axis without marks. */
export const Bars = observer(function Bars({ bars, width }: { bars: readonly Bar[]; width: number }) {
  const { minor, neutral } = preferencesStore.NEWCOLORS;
  // The added 0 keeps the axis within the scale, even if all values have the same sign. For 30 and
  // -10 in a height of 160, toTop gives 0 for 30, 120 for 0 and 160 for -10.
  const toTop = verticalScale([0, ...bars.map(({ value }) => value)], HEIGHT - 2 * LABEL_ROOM);
  const axis = LABEL_ROOM + toTop(0);
  return (
    <View {...leftToRightProps} style={[leftToRightStyle, { width, height: HEIGHT }]}>
      {bars.map(({ middle, width: barWidth, value, colour, label }, index) => {
        const end = LABEL_ROOM + toTop(value);
        // A positive bar runs from its value down to the axis, a negative one from the axis down.
        // With the axis at 140, an end of 20 gives top 20 and height 120, and an end of 180 gives
        // top 140 and height 40.
        const top = Math.min(axis, end);
        return (
          <View key={index} style={{ position: 'absolute', start: middle - barWidth / 2, width: barWidth, top }}>
            {label ? (
              <AppText
                numberOfLines={1}
                style={{
                  position: 'absolute',
                  bottom: '100%',
                  start: -10,
                  end: -10,
                  fontSize: 8,
                  textAlign: 'center',
                  color: minor,
                }}
              >
                {label}
              </AppText>
            ) : null}
            <View testID="bar" style={{ height: Math.abs(axis - end), backgroundColor: colour }} />
          </View>
        );
      })}
      <View style={{ position: 'absolute', top: axis, start: 0, end: 0, height: 1, backgroundColor: neutral }} />
    </View>
  );
});
