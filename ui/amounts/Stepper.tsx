import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { fixRounding } from './fixRounding';

interface StepperProps {
  /** Already translated. */
  label: string;
  /** Leaves the label to screen readers, where a heading above says what it is. */
  isLabelHidden?: boolean;
  /** The name of what is counted, where a page has several: screen readers add it to the buttons. */
  itemName?: string;
  /** As it was typed. */
  value: string;
  onChangeText: (text: string) => void;
  hasError?: boolean;
  canAddOne?: boolean;
  canTakeOne: boolean;
}

/** A number of pieces that is typed, or counted up and down by one. */
export function Stepper({
  label,
  isLabelHidden,
  itemName,
  value,
  onChangeText,
  hasError,
  canAddOne = true,
  canTakeOne,
}: StepperProps) {
  const { t } = useTranslation();
  const nameOf = (action: string) => (itemName ? `${action}, ${itemName}` : action);
  const step = (by: 1 | -1) => onChangeText(String(fixRounding((Number(value) || 0) + by, 2)));
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 16 }}>
      <IconButton icon="plus-square" label={nameOf(t('addOne'))} disabled={!canAddOne} onPress={() => step(1)} />
      <FloatingLabelInput
        placeholder={isLabelHidden ? undefined : label}
        accessibilityLabel={isLabelHidden ? label : undefined}
        keyboardType="decimal-pad"
        value={value}
        onChangeText={onChangeText}
        // It begins with a number that nobody typed: "1" and a typed "10" would be 110 pieces.
        selectTextOnFocus
        hasError={hasError}
        errorText={t('largeNumberError')}
        containerStyle={{ flex: 1, marginTop: 0 }}
        style={{ textAlign: 'center' }}
      />
      <IconButton icon="minus-square" label={nameOf(t('takeOne'))} disabled={!canTakeOne} onPress={() => step(-1)} />
    </View>
  );
}
