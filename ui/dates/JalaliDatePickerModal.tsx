import { whileOpen } from '@/ui/dialogs/whileOpen';
import { jalali } from './calendars';
import { DatePickerModal, type DatePickerModalProps } from './DatePickerModal';

/** Picks a day of the Jalali calendar. */
export const JalaliDatePickerModal = whileOpen(function JalaliDatePickerModal(props: DatePickerModalProps) {
  return <DatePickerModal {...props} calendar={jalali} />;
});
