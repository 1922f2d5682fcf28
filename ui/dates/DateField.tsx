import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { FloatingLabel } from '@/ui/fields/FloatingLabel';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { DatePickerModal, type DatePickerModalProps } from './DatePickerModal';
import { displayDate, type DateValue } from './dates';
import { JalaliDatePickerModal } from './JalaliDatePickerModal';

export interface DateFieldProps extends Omit<DatePickerModalProps, 'isModalVisible' | 'onModalClose'> {
  title: string;
  required?: boolean;
  deactive?: boolean;
  value?: DateValue;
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
  onPress,
  style,
  selectorBG,
  ...picker
}: DateFieldProps) {
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  // The grey of titles that are off is as dark as the ground of the dark theme.
  const offColour = isDarkmode ? NEWCOLORS.border : NEWCOLORS.greyOpacity;
  const [isOpen, setIsOpen] = useState(false);
  const { language, isPersian } = userAccountStore;
  const date = displayDate(value, language);
  const Picker = isPersian ? JalaliDatePickerModal : DatePickerModal;
  return (
    <View style={[{ width: '100%', marginTop: 16 }, style]}>
      <Pressable
        accessibilityRole="button"
        aria-label={date ? `${title} ${date}` : title}
        disabled={deactive}
        onPress={() => {
          onPress?.();
          setIsOpen(true);
        }}
        style={({ pressed }) => ({
          height: 48,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
          paddingHorizontal: 16,
          borderWidth: 1,
          borderRadius: 10,
          borderColor: date ? NEWCOLORS.minor : NEWCOLORS.border,
          backgroundColor: NEWCOLORS.major,
          opacity: pressed ? 0.5 : 1,
        })}
      >
        <AppText style={{ fontSize: 12 }}>{date}</AppText>
        <AppIcon name="calendar" size={22} />
      </Pressable>
      <FloatingLabel
        text={title}
        required={required}
        isRaised={Boolean(date)}
        raisedTop={-7}
        iconSize={22}
        colour={deactive ? offColour : NEWCOLORS.minor}
        background={selectorBG ?? NEWCOLORS.major}
      />
      {isOpen && <Picker {...picker} isModalVisible onModalClose={() => setIsOpen(false)} />}
    </View>
  );
});
