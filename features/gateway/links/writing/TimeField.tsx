import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { PickedField } from '@/ui/dates/PickedField';
import { TimePickerModal } from './TimePickerModal';

interface TimeFieldProps {
  title: string;
  /** As in "18:30", or empty. */
  value: string;
  /** Also gets the empty text, when the time is taken away. */
  onTimePicked: (time: string) => void;
  required?: boolean;
  deactive?: boolean;
  /** Called on a tap, before the wheels open. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** The ground of the title; the field's own without it. */
  selectorBG?: string;
}

/** A form's time of day. The wheels open at midnight, whatever the field shows. */
export function TimeField({ onTimePicked, onPress, ...field }: TimeFieldProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <PickedField
      {...field}
      icon="clock"
      onClear={field.required ? undefined : () => onTimePicked('')}
      onPress={() => {
        onPress?.();
        setIsOpen(true);
      }}
    >
      {isOpen ? <TimePickerModal onModalClose={() => setIsOpen(false)} onChange={onTimePicked} /> : null}
    </PickedField>
  );
}
