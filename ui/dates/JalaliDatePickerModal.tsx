import { jalali } from './calendars';
import { DatePickerModal, type DatePickerModalProps } from './DatePickerModal';

/** Picks a day of the Jalali calendar. */
export function JalaliDatePickerModal(props: DatePickerModalProps) {
  return <DatePickerModal {...props} calendar={jalali} />;
}
