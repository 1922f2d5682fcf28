/*
 * Holds the picked day and offers two ways to change it: a tap in the strip of the month, or the
 * dialog behind the title. Both end in the same state, from which the month's days, the picked
 * index and the title are derived on render. An effect then reports the day to the parent, which
 * can't set it from outside.
 */
import { useEffect, useMemo, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DatePickerModal } from '@/ui/dates/DatePickerModal';
import { startOfDay } from '@/ui/dates/dates';
import { JalaliDatePickerModal } from '@/ui/dates/JalaliDatePickerModal';
import { IcoMoonIcon } from '@/ui/icons/IcoMoonIcon';
import { AppText } from '@/ui/text/AppText';
import { DateItem, STRIP_MARGIN } from './DateItem';
import { DayStrip } from './DayStrip';
import { daysOfMonth } from './monthDays';

/**
 * One colour that is fully transparent at both ends, so the band fades out towards the sides.
 */
const BAND = ['rgba(128,184,63,0)', 'rgba(128,184,63,0.25)', 'rgba(128,184,63,0)'] as const;

interface GradientDateBarProps {
  /** Receives midnight of the picked day: today's at first, then that of every other day that is picked. */
  setPickedDate?: (day: number) => void;
}

/** Picks a day: of the month in view with one tap, of any other month in a dialog. */
export const GradientDateBar = observer(function GradientDateBar({ setPickedDate }: GradientDateBarProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  const { language, isPersian } = userAccountStore;
  // Has to be the start of a day, as it is looked up by equality among the month's days.
  const [pickedDate, setDatePicked] = useState(() => startOfDay(Date.now()));
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  // Picking a day of another month in the dialog swaps the whole strip; a new language builds it
  // anew too.
  const days = useMemo(() => daysOfMonth(pickedDate, language), [pickedDate, language]);
  // The title reads the entry at this index, so the month's list must contain the picked day. That
  // is why the dialog's instant goes through startOfDay first: 15:30 would equal none of the
  // entries.
  const pickedIndex = days.findIndex(({ day }) => day === pickedDate);
  const title = `${days[pickedIndex].dayNumber} ${days[pickedIndex].month}`;
  // Runs once after mounting, which reports today, and then for each new day. The callback should
  // keep its identity, as a state setter does, or the day is reported again whenever it changes.
  useEffect(() => setPickedDate?.(pickedDate), [pickedDate, setPickedDate]);

  // Both dialogs take the same props, so only the calendar they show depends on the language
  // setting.
  const Picker = isPersian ? JalaliDatePickerModal : DatePickerModal;
  return (
    <View style={{ paddingVertical: 8 }}>
      <Pressable
        accessibilityRole="button"
        aria-label={`${t('SELECT_DATE')}: ${title}`}
        onPress={() => setIsDialogOpen(true)}
        style={({ pressed }) => ({
          minHeight: 44,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
          marginHorizontal: STRIP_MARGIN,
          opacity: pressed ? 0.5 : 1,
        })}
      >
        <AppText style={{ fontSize: 18, fontWeight: '700', color: NEWCOLORS.grassGreen }}>{title}</AppText>
        <IcoMoonIcon name="calendar" size={23} color={NEWCOLORS.minor} />
      </Pressable>
      <LinearGradient colors={BAND} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={{ paddingVertical: 8 }}>
        <DayStrip count={days.length} pickedIndex={pickedIndex}>
          {days.map((date, index) => (
            <DateItem
              key={index}
              date={date}
              index={index}
              selectedDateIndex={pickedIndex}
              setDatePicked={setDatePicked}
            />
          ))}
        </DayStrip>
      </LinearGradient>
      <Picker
        isModalVisible={isDialogOpen}
        onModalClose={() => setIsDialogOpen(false)}
        setDatePicked={(instant) => setDatePicked(startOfDay(instant))}
      />
    </View>
  );
});
