/*
 * Draws one day as a radio button, wide enough that five of them fill the window between the
 * margins of the strip. It holds no state: the picked index comes from above, and a press hands
 * the day's value back up. DayStrip multiplies the same width to find its scroll offset, so both
 * have to agree on it.
 */
import { observer } from 'mobx-react-lite';
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppText } from '@/ui/text/AppText';
import type { StripDay } from './monthDays';

interface DateItemProps {
  date: StripDay;
  index: number;
  selectedDateIndex: number;
  /**
   * Receives the day's own value, not its index.
   */
  setDatePicked: (day: number) => void;
}

/**
 * The strip has to keep this margin on both sides, as the width counts on it: a window of 390
 * gives (390 - 40) / 5 = 70 for a day.
 */
export const STRIP_MARGIN = 20;

/** Five days fill the strip. */
export const useDateItemWidth = () => (useWindowDimensions().width - 2 * STRIP_MARGIN) / 5;

/** One day of the strip. */
export const DateItem = observer(function DateItem({ date, index, selectedDateIndex, setDatePicked }: DateItemProps) {
  const { NEWCOLORS } = preferencesStore;
  const width = useDateItemWidth();
  const isPicked = index === selectedDateIndex;
  // White is for the gradient that is drawn behind the picked day only.
  const color = isPicked ? 'white' : NEWCOLORS.minor;
  return (
    <Pressable
      accessibilityRole="radio"
      aria-label={`${date.weekday} ${date.dayNumber} ${date.month}`}
      aria-checked={isPicked}
      onPress={() => setDatePicked(date.day)}
      style={({ pressed }) => ({
        width,
        minHeight: 60,
        alignItems: 'center',
        justifyContent: 'center',
        gap: 4,
        borderRadius: 12,
        overflow: 'hidden',
        opacity: pressed && !isPicked ? 0.5 : 1,
      })}
    >
      {isPicked ? (
        <LinearGradient
          colors={['#80B83F', NEWCOLORS.primary]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      <AppText style={{ fontSize: 10, color }}>{date.weekday}</AppText>
      <AppText style={{ fontSize: 16, fontWeight: '700', color }}>{date.dayNumber}</AppText>
    </Pressable>
  );
});
