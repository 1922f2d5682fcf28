/*
 * Draws a countdown as two circles of the same shape, a pale full one and a coloured one whose
 * dash is shifted as time passes. The outer component just turns countDownKey into a React key;
 * the inner one holds the countdown, so a new key mounts a fresh one.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { Circle, Svg } from '@/ui/icons/svg';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { formatCountdown, useCountdown } from '@/features/account/shared/useCountdown';

interface CountDownCircleProps {
  /** The diameter. */
  width: number;
  /** Seconds. */
  duration: number;
  onComplete?: () => void;
  /** A new value starts the ring again. */
  countDownKey: unknown;
}

/** A ring that empties while the time runs, with the time left in its middle. */
export function CountDownCircle({ countDownKey, ...ring }: CountDownCircleProps) {
  // Keys are compared as strings: 1 and "1" count as the same, and so do two plain objects, which
  // wouldn't restart the ring.
  return <Ring key={String(countDownKey)} {...ring} />;
}

const Ring = observer(function Ring({ width, duration, onComplete }: Omit<CountDownCircleProps, 'countDownKey'>) {
  const left = useCountdown(duration, undefined, onComplete);
  // The stroke is centred on the path, so half of its width lies outside the radius and needs room
  // within the box.
  const radius = width / 2 - 1;
  const length = 2 * Math.PI * radius;
  const circle = { cx: width / 2, cy: width / 2, r: radius, fill: 'none', strokeWidth: 1 };
  // The offset hides the part that has passed: with 30 of 120 seconds left it is three quarters of
  // the length, so a quarter stays visible. A zero duration would divide by zero, so it gets the
  // full offset, an empty ring. SVG circles start at three o'clock, and the rotation moves that to
  // the top.
  return (
    <View accessibilityRole="timer" style={{ width, height: width, alignItems: 'center', justifyContent: 'center' }}>
      <View style={[StyleSheet.absoluteFill, { transform: [{ rotate: '-90deg' }] }]}>
        <Svg width={width} height={width}>
          <Circle {...circle} stroke={Palette.neutralLightest} />
          <Circle
            {...circle}
            stroke={preferencesStore.NEWCOLORS.primary}
            strokeDasharray={[length, length]}
            strokeDashoffset={duration ? length * (1 - left / duration) : length}
          />
        </Svg>
      </View>
      <AppText style={{ fontSize: 14, fontWeight: '500', writingDirection: 'ltr' }}>{formatCountdown(left)}</AppText>
    </View>
  );
});
