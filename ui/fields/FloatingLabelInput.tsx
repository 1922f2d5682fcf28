import { preferencesStore } from '@/core/stores/preferences';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { fieldText, fieldWidth, isLeftToRightKeyboard, readTyped } from './FieldInput';
import { FloatingField, type FloatingFieldProps } from './FloatingField';
import { memoField } from './memoField';
import { noteUnderField } from './noteUnderField';
import { ReadOnlyRow } from './ReadOnlyRow';
import { businessFormat, useTypedAmount } from './typedAmount';

interface FloatingLabelInputProps extends FloatingFieldProps {
  /** The text inside the empty input; `placeholder` is the label. */
  label?: string;
  errorText?: string;
  helperText?: string;
  hideEye?: boolean;
  /** Needs `handleSearch`. */
  hasSearchButton?: boolean;
  handleSearch?: () => void;
  unit?: string;
  /** Shows the value without letting it be changed. */
  disabled?: boolean;
  /** Turns Persian digits into Latin ones whatever the keyboard; numeric keyboards always do. */
  enDigits?: boolean;
  /** Keeps the typed text out of the Persian font. */
  shouldBeEn?: boolean;
}

/** The general text field of every form. */
export const FloatingLabelInput = memoField(function FloatingLabelInput({
  label,
  helperText,
  hideEye,
  unit,
  disabled,
  enDigits,
  shouldBeEn,
  onChangeText,
  ...field
}: FloatingLabelInputProps) {
  // Codes have keyboards without a point.
  const isFigure = field.keyboardType === 'decimal-pad';
  const figure = useTypedAmount(fieldText(field.value), businessFormat(), { isQuantity: true });
  const shown = isFigure ? figure.shown : fieldText(field.value);
  if (disabled) {
    const { widthPercentage, widthNumber, containerStyle } = field;
    return (
      <ReadOnlyRow
        title={field.placeholder}
        value={shown && isLeftToRightKeyboard(field.keyboardType) ? leftToRightText(shown) : shown}
        style={[{ width: fieldWidth(widthPercentage, widthNumber) }, containerStyle]}
      />
    );
  }
  const read = (text: string) => (isFigure ? figure.read(text) : readTyped(text, field.keyboardType, enDigits));
  return (
    <FloatingField
      {...field}
      value={shown}
      hint={label}
      isPersianFace={!shouldBeEn}
      hasEye={field.secureTextEntry && !hideEye}
      onChangeText={(text) => onChangeText?.(read(text))}
      end={unit ? <AppText style={{ marginEnd: 16, fontSize: 14 }}>{unit}</AppText> : null}
      under={
        helperText ? (
          <AppText style={[noteUnderField, { color: preferencesStore.NEWCOLORS.neutralDarker }]}>{helperText}</AppText>
        ) : null
      }
    />
  );
});
