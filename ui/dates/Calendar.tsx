/*
 * Draws a month as rows of seven columns and turns a tap into an instant for the caller. Inside,
 * days are whole numbers that count on by one, so days are compared and added as integers;
 * instants appear only at the edges, in selectedDay, setSelectedDay and the inactive test. The
 * caller holds the selected day, while the page on show is state kept here. The header moves that
 * page without selecting anything, whereas selecting a day also brings up its month.
 */
import { useCallback, useMemo, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppText } from '@/ui/text/AppText';
import { CalendarDay } from './CalendarDay';
import { CalendarHeader } from './CalendarHeader';
import { buildCalendarArray, type CalendarSystem } from './calendars';
import { dayOfInstant, instantOfDay } from './dates';
import { inactiveTest, type InactiveDays } from './inactiveDays';

interface CalendarProps extends InactiveDays {
  calendar: CalendarSystem;
  /** An instant of the marked day. */
  selectedDay: number;
  /**
   * Should stay the same function between renders: a new one remakes selectDay, and with it every
   * day cell is drawn again.
   */
  setSelectedDay: (instant: number) => void;
  hideNextDays?: boolean;
}

/** The page of one month, on which a day is tapped. It opens on the present month. */
export const Calendar = observer(function Calendar({
  calendar,
  selectedDay,
  setSelectedDay,
  notActiveDays,
  notActiveBefore,
  hideNextDays,
}: CalendarProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  // Read once, when the calendar is made. The quick buttons read the clock again at each press.
  const [today] = useState(() => dayOfInstant(Date.now()));
  const [shownDay, setShownDay] = useState(today);
  const isInactive = useMemo(() => inactiveTest({ notActiveDays, notActiveBefore }), [notActiveDays, notActiveBefore]);

  const select = useCallback(
    (instant: number) => {
      // Inactive cells can't be pressed, but the quick buttons can, so this check is what stops
      // those: neither the page nor the selection changes.
      if (isInactive(instant)) return;
      setShownDay(dayOfInstant(instant));
      setSelectedDay(instant);
    },
    [isInactive, setSelectedDay],
  );
  const selectDay = useCallback((day: number) => select(instantOfDay(day)), [select]);

  const { year, month } = calendar.read(shownDay);
  const firstDay = calendar.dayOf(year, month, 1);
  // Both ends belong to the month: with a first day of 1000 and 30 days, the last is 1029.
  const lastDay = firstDay + calendar.monthLength(year, month) - 1;
  const markedDay = dayOfInstant(selectedDay);
  // The 7 is added because % keeps a minus sign in JavaScript. With restDay 0 and firstWeekday 1
  // it gives (0 - 1 + 7) % 7 = 6, the last column.
  const restColumn = (calendar.restDay - calendar.firstWeekday + 7) % 7;
  const quickDays = [
    { title: t('today'), days: 0 },
    { title: t('tomorrow'), days: 1 },
    { title: t('nextWeek'), days: 7 },
  ];
  // Days of a week that fall outside the month become empty cells of the same width, so that the
  // dates stay under their weekday names. A row is 44 high, from the 36 of a day's circle and its
  // margins of 4 above and below.
  return (
    <View>
      {!hideNextDays && (
        <View style={{ flexDirection: 'row', justifyContent: 'space-evenly' }}>
          {quickDays.map(({ title, days }) => (
            <Pressable
              key={days}
              accessibilityRole="button"
              onPress={() => selectDay(dayOfInstant(Date.now()) + days)}
              style={({ pressed }) => ({
                minHeight: 44,
                paddingHorizontal: 14,
                justifyContent: 'center',
                opacity: pressed ? 0.5 : 1,
              })}
            >
              <AppText style={{ fontSize: 13, textDecorationLine: 'underline' }}>{title}</AppText>
            </Pressable>
          ))}
        </View>
      )}
      <CalendarHeader calendar={calendar} today={today} shownDay={shownDay} setShownDay={setShownDay} />
      <View aria-hidden style={{ flexDirection: 'row', marginVertical: 4 }}>
        {calendar.weekHeader.map((name, column) => (
          <AppText
            key={column}
            style={{
              flex: 1,
              textAlign: 'center',
              fontSize: 12,
              color: column === restColumn ? NEWCOLORS.primary : NEWCOLORS.grey,
            }}
          >
            {name}
          </AppText>
        ))}
      </View>
      {/* As high as the longest month, so that the arrows stay under the thumb. */}
      <View accessibilityRole="radiogroup" style={{ minHeight: 6 * 44 }}>
        {buildCalendarArray(calendar, year, month).map((week, row) => (
          // Keyed by place, so that another month reuses the cells.
          <View key={row} style={{ flexDirection: 'row' }}>
            {week.map((day, column) =>
              day < firstDay || day > lastDay ? (
                <View key={column} style={{ flex: 1 }} />
              ) : (
                <CalendarDay
                  key={column}
                  day={day}
                  date={day - firstDay + 1}
                  label={`${day - firstDay + 1} ${calendar.monthNames[month]} ${year}`}
                  isMarked={day === markedDay}
                  isInactive={isInactive(instantOfDay(day))}
                  isRestDay={column === restColumn}
                  onSelect={selectDay}
                />
              ),
            )}
          </View>
        ))}
      </View>
    </View>
  );
});
