import { useState } from 'react';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PickerButtons } from '@/ui/dialogs/PickerButtons';
import { PickerDialog } from '@/ui/dialogs/PickerDialog';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { Calendar } from './Calendar';
import { gregorian, jalali, type CalendarSystem } from './calendars';
import { today } from './dates';
import { inactiveTest, type InactiveDays } from './inactiveDays';

export interface DatePickerModalProps extends InactiveDays {
  onModalClose: () => void;
  /** Receives the instant that stands for the day. The cancel button changes nothing. */
  setDatePicked: (instant: number) => void;
  /** Leaves out the buttons for today, tomorrow and next week. */
  hideNextDays?: boolean;
}

interface WithCalendar {
  calendar?: CalendarSystem;
}

/** Picks a day, of the Gregorian calendar unless told otherwise. */
export const DatePickerModal = whileOpen(function DatePickerModal({
  calendar = gregorian,
  onModalClose,
  setDatePicked,
  notActiveDays,
  notActiveBefore,
  hideNextDays,
}: DatePickerModalProps & WithCalendar) {
  const { t } = useTranslation();
  const [selectedDay, setSelectedDay] = useState(today);
  const isInactive = inactiveTest({ notActiveDays, notActiveBefore });
  const apply = () => {
    setDatePicked(selectedDay);
    onModalClose();
  };
  return (
    <PickerDialog onClose={onModalClose} label={t('SELECT_DATE')}>
      <Calendar
        calendar={calendar}
        selectedDay={selectedDay}
        setSelectedDay={setSelectedDay}
        notActiveDays={notActiveDays}
        // The Jalali calendar greys days that are too early. In the other one the apply button refuses them.
        notActiveBefore={calendar === jalali ? notActiveBefore : undefined}
        hideNextDays={hideNextDays}
      />
      <PickerButtons title={t('apply')} onPress={apply} isOff={isInactive(selectedDay)} onCancel={onModalClose} />
    </PickerDialog>
  );
});
