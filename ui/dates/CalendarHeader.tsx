/*
 * Shows the month and year of shownDay and offers the ways to another month. The parent holds the
 * day; only which chooser is open is kept here. Arrows and choosers alike end in setShownDay with
 * a day number, after which the parent draws this header again with the new month. No day is
 * selected on the way.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IcoMoonIcon } from '@/ui/icons/IcoMoonIcon';
import { AppText } from '@/ui/text/AppText';
import type { CalendarSystem } from './calendars';
import { MonthPickerModal } from './MonthPickerModal';
import { YearPickerModal } from './YearPickerModal';

interface CalendarHeaderProps {
  calendar: CalendarSystem;
  /**
   * Only its year is used, as the year chooser's currentYear.
   */
  today: number;
  /** A day of the month on show. */
  shownDay: number;
  setShownDay: (day: number) => void;
}

/** The month on show, with the ways to another one: the next, the one before, a chosen month or year. */
export const CalendarHeader = observer(function CalendarHeader({
  calendar,
  today,
  shownDay,
  setShownDay,
}: CalendarHeaderProps) {
  const { t } = useTranslation();
  // One value for both choosers, so that they can't be open together; undefined means that neither
  // is.
  const [openChooser, setOpenChooser] = useState<'month' | 'year'>();
  const { year, month } = calendar.read(shownDay);
  // Months count from 0, so this asks for month -1 in the first month, and the next line for month
  // 12 in the last. A calendar's dayOf has to carry both into the neighbouring year. Day 1 is used
  // because every month has it.
  const before = calendar.dayOf(year, month - 1, 1);
  const after = calendar.dayOf(year, month + 1, 1);
  // Reads the month back from the day, as month - 1 or month + 1 could fall outside the list of
  // names.
  const nameOf = (day: number) => calendar.shortMonthNames[calendar.read(day).month];
  const chooser = {
    calendar,
    onModalClose: () => setOpenChooser(undefined),
    handleSelect: (day: number) => {
      setShownDay(day);
      setOpenChooser(undefined);
    },
  };
  return (
    // The arrows point to the past on the left and to the future on the right, in every language.
    <View style={{ flexDirection: leftToRight(), justifyContent: 'space-between' }}>
      <ArrowButton
        icon="chevron-back"
        label={t('previousMonth')}
        month={nameOf(before)}
        onPress={() => setShownDay(before)}
      />
      <View style={{ flexDirection: 'row' }}>
        <NameButton name={calendar.shortMonthNames[month]} onPress={() => setOpenChooser('month')} />
        <NameButton name={String(year)} onPress={() => setOpenChooser('year')} />
      </View>
      <ArrowButton
        icon="chevron-forward"
        label={t('nextMonth')}
        month={nameOf(after)}
        onPress={() => setShownDay(after)}
      />
      {openChooser === 'month' && <MonthPickerModal {...chooser} year={year} />}
      {openChooser === 'year' && (
        <YearPickerModal {...chooser} currentYear={calendar.read(today).year} shown={{ year, month }} />
      )}
    </View>
  );
});

/**
 * A row already runs from the right in a right-to-left layout, so reversing it there gives left to
 * right again. It is a function so that the direction is read at each render, not once on import.
 */
const leftToRight = () => (isRtl() ? 'row-reverse' : 'row');

interface ArrowButtonProps {
  icon: 'chevron-back' | 'chevron-forward';
  label: string;
  /** Where it leads, as who reads from the right may look for the future on the left. */
  month: string;
  onPress: () => void;
}

/**
 * The icon also settles the order: the month's name goes after the back arrow and before the
 * forward one, which leaves both arrows at the outer edges. A screen reader hears the label in
 * place of that name.
 */
function ArrowButton({ icon, label, month, onPress }: ArrowButtonProps) {
  const { darkGray, minor } = preferencesStore.NEWCOLORS;
  const name = <AppText style={{ fontSize: 12, color: darkGray }}>{month}</AppText>;
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => ({
        minWidth: 44,
        height: 44,
        flexDirection: leftToRight(),
        alignItems: 'center',
        gap: 4,
        paddingHorizontal: 13,
        opacity: pressed ? 0.5 : 1,
      })}
    >
      {icon === 'chevron-forward' ? name : null}
      <IcoMoonIcon name={icon} size={18} color={minor} />
      {icon === 'chevron-back' ? name : null}
    </Pressable>
  );
}

/**
 * Has no label of its own, so the month or year it shows is also what a screen reader says.
 */
function NameButton({ name, onPress }: { name: string; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => ({
        minWidth: 44,
        minHeight: 44,
        paddingHorizontal: 6,
        alignItems: 'center',
        justifyContent: 'center',
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <AppText style={{ fontSize: 16, fontWeight: '700' }}>{name}</AppText>
    </Pressable>
  );
}
