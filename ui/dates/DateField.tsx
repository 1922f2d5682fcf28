import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import type { StyleProp, ViewStyle } from 'react-native';
import { userAccountStore } from '@/core/stores/userAccount';
import { DatePickerModal, type DatePickerModalProps } from './DatePickerModal';
import { displayDate, type DateValue } from './dates';
import { JalaliDatePickerModal } from './JalaliDatePickerModal';
import { PickedField } from './PickedField';

export interface DateFieldProps extends Omit<DatePickerModalProps, 'onModalClose' | 'setDatePicked'> {
  title: string;
  required?: boolean;
  deactive?: boolean;
  value?: DateValue;
  /** Receives epoch milliseconds, or null when the date is taken away by the cross in the field. */
  setDatePicked: (instant: number | null) => void;
  /** There is always a date, as there is in a field that is required: it has no cross. */
  shouldNotNull?: boolean;
  /** Called on a tap, before the picker opens. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** The ground of the title; the field's own without it. */
  selectorBG?: string;
}

/** A form's date, changed in the picker of the interface's calendar. The screen holds the date. */
export const DateField = observer(function DateField({
  title,
  required,
  deactive,
  value,
  setDatePicked,
  shouldNotNull = required,
  onPress,
  style,
  selectorBG,
  ...picker
}: DateFieldProps) {
  const [isOpen, setIsOpen] = useState(false);
  const { language, isPersian } = userAccountStore;
  const Picker = isPersian ? JalaliDatePickerModal : DatePickerModal;
  return (
    <PickedField
      {...{ title, required, deactive, style, selectorBG }}
      value={displayDate(value, language)}
      icon="calendar"
      onClear={shouldNotNull ? undefined : () => setDatePicked(null)}
      onPress={() => {
        onPress?.();
        setIsOpen(true);
      }}
    >
      {isOpen ? <Picker {...picker} setDatePicked={setDatePicked} onModalClose={() => setIsOpen(false)} /> : null}
    </PickedField>
  );
});
