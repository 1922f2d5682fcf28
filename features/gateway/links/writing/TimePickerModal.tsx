import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Wheel } from '@/ui/choices/Wheel';
import { PickerButtons } from '@/ui/dialogs/PickerButtons';
import { PickerDialog } from '@/ui/dialogs/PickerDialog';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { leftToRightProps, leftToRightStyle } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';

const twoDigits = (_: unknown, number: number) => String(number).padStart(2, '0');
const hours = Array.from({ length: 24 }, twoDigits);
const minutes = Array.from({ length: 60 }, twoDigits);

interface TimePickerModalProps {
  onModalClose: () => void;
  onChange: (time: string) => void;
  /** As in "18:30". */
  initialTime?: string;
}

/** Picks a time of day on two wheels, the hours on the left in both directions. */
export const TimePickerModal = whileOpen(function TimePickerModal({
  onModalClose,
  onChange,
  initialTime = '00:00',
}: TimePickerModalProps) {
  const { t } = useTranslation();
  const [[hour, minute], setTime] = useState(() =>
    initialTime.split(':').map((part) => twoDigits(0, parseInt(part, 10))),
  );
  return (
    <PickerDialog onClose={onModalClose} label={t('SELECT_TIME')}>
      <View
        {...leftToRightProps}
        style={[{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 }, leftToRightStyle]}
      >
        <Wheel
          label={t('HOUR')}
          options={hours}
          chosen={hour}
          onChange={(option) => setTime(([, last]) => [option, last])}
          width={100}
        />
        <AppText style={{ fontSize: 20, fontWeight: '700' }}>:</AppText>
        <Wheel
          label={t('MINUTE')}
          options={minutes}
          chosen={minute}
          onChange={(option) => setTime(([first]) => [first, option])}
          width={100}
        />
      </View>
      <PickerButtons
        title={t('select')}
        isOff={false}
        onPress={() => {
          onChange(`${hour}:${minute}`);
          onModalClose();
        }}
        onCancel={onModalClose}
      />
    </PickerDialog>
  );
});
