/*
 * Draws one date of the month as a radio button and hands its day number up when tapped. It keeps
 * no state: the mark comes back from the calendar as isMarked. As observer also memoises, a cell
 * is skipped while its props and the colours it reads stay the same, which needs a steady
 * onSelect.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppText } from '@/ui/text/AppText';

interface CalendarDayProps {
  day: number;
  /** The day of the month. */
  date: number;
  /** What a screen reader says. */
  label: string;
  isMarked: boolean;
  isInactive: boolean;
  isRestDay: boolean;
  onSelect: (day: number) => void;
}

/** A day in a month's page. Only the days whose look changes are drawn again. */
export const CalendarDay = observer(function CalendarDay({
  day,
  date,
  label,
  isMarked,
  isInactive,
  isRestDay,
  onSelect,
}: CalendarDayProps) {
  const { NEWCOLORS } = preferencesStore;
  let look = { ground: 'transparent', ink: isRestDay ? NEWCOLORS.primary : NEWCOLORS.minor };
  // Inactive goes before marked, and both go before the rest day's ink. A marked day that is
  // inactive turns grey, yet stays bold and is still announced as checked.
  if (isInactive) look = { ground: NEWCOLORS.neutralLighter, ink: 'white' };
  else if (isMarked) look = { ground: NEWCOLORS.primary, ink: NEWCOLORS.major };
  return (
    <Pressable
      accessibilityRole="radio"
      aria-label={label}
      aria-checked={isMarked}
      disabled={isInactive}
      onPress={() => onSelect(day)}
      style={({ pressed }) => ({ flex: 1, alignItems: 'center', opacity: pressed ? 0.5 : 1 })}
    >
      <View
        style={{
          minWidth: 36,
          height: 36,
          marginVertical: 4,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: 18,
          backgroundColor: look.ground,
        }}
      >
        <AppText style={{ fontSize: 14, fontWeight: isMarked ? '700' : '500', color: look.ink }}>
          {String(date).padStart(2, '0')}
        </AppText>
      </View>
    </Pressable>
  );
});
