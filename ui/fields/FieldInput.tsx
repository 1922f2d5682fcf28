import { useEffect, useRef } from 'react';
import { observer } from 'mobx-react-lite';
import {
  Platform,
  type DimensionValue,
  type StyleProp,
  type TextInput,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { leftToRightProps, leftToRightStyle } from '@/ui/look/leftToRight';
import { Palette } from '@/ui/look/Palette';
import { persianFontFamily } from '@/ui/text/AppText';
import { convertPersianToEnglishDigits, toLatinDigits, withoutDirectionMarks } from '@/ui/text/digits';
import { BareInput } from './BareInput';

const FOCUS_DELAY_MS = 300;
const SELECT_DELAY_MS = 50;
const isWeb = Platform.OS === 'web';

/** What every text field takes. A prop that no field takes over reaches the native input as it is. */
export interface FieldProps extends Omit<TextInputProps, 'value' | 'onChangeText' | 'onFocus' | 'onBlur' | 'style'> {
  value?: string | number | null;
  onChangeText?: (text: string) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** When it becomes true, the field takes the focus once its screen has settled. */
  isFocusedByParent?: boolean;
  style?: StyleProp<TextStyle>;
}

interface FieldInputProps extends FieldProps {
  /** The identifier of the text that names the input. */
  labelId?: string;
  hasError?: boolean;
  required?: boolean;
  isPersianFace?: boolean;
  /** The character that the field itself puts between what is typed. */
  separator?: string;
  onFocusChange: (isFocused: boolean) => void;
}

/** What the input shows: nothing for an empty value and for the number 0. */
export function fieldText(value: FieldProps['value']): string {
  return value ? String(value) : '';
}

/** The share of the parent's width, in percent, or a fixed width. */
export function fieldWidth(widthPercentage?: number, widthNumber?: number): DimensionValue {
  return widthPercentage ? `${widthPercentage}%` : (widthNumber ?? '100%');
}

function isNumeric(keyboardType: TextInputProps['keyboardType']): boolean {
  return ['numeric', 'number-pad', 'decimal-pad', 'phone-pad'].includes(keyboardType ?? '');
}

/** What a field for words or codes makes of typed text. Amounts and quantities use `readAmount`. */
export function readTyped(text: string, keyboardType: TextInputProps['keyboardType'], enDigits?: boolean): string {
  if (isNumeric(keyboardType)) return toLatinDigits(withoutDirectionMarks(text));
  return enDigits ? convertPersianToEnglishDigits(text) : text;
}

/** Whether a keyboard writes what runs from left to right in every language. */
export function isLeftToRightKeyboard(keyboardType: TextInputProps['keyboardType']): boolean {
  return isNumeric(keyboardType) || keyboardType === 'email-address' || keyboardType === 'url';
}

/** Begins with the given number of lines and grows with the text. */
function growingStyle(numberOfLines = 1): TextStyle {
  const lineHeight = 20;
  const padding = 14;
  const style: TextStyle = {
    lineHeight,
    minHeight: numberOfLines * lineHeight + 2 * padding,
    paddingVertical: padding,
    textAlignVertical: 'top',
  };
  return isWeb ? Object.assign(style, { fieldSizing: 'content' }) : style;
}

/** The native input of every text field. */
export const FieldInput = observer(function FieldInput({
  labelId,
  hasError,
  required,
  isPersianFace,
  onFocusChange,
  value,
  onChangeText,
  onFocus,
  onBlur,
  isFocusedByParent,
  selectTextOnFocus,
  numberOfLines,
  style,
  ...props
}: FieldInputProps) {
  const { NEWCOLORS } = preferencesStore;
  const input = useRef<TextInput>(null);
  const text = fieldText(value);
  const latestText = useRef(text);
  useEffect(() => {
    latestText.current = text;
  });
  useEffect(() => {
    if (isFocusedByParent) setTimeout(() => input.current?.focus(), FOCUS_DELAY_MS);
  }, [isFocusedByParent]);

  const isSelected = selectTextOnFocus || text === '0';
  /** On Android the tap that gives the focus also places the caret, which undoes a selection made on focus. */
  const selectAgain = () => {
    if (latestText.current === text) input.current?.setSelection(0, text.length);
  };

  const isLeftToRight = isLeftToRightKeyboard(props.keyboardType);
  return (
    <BareInput
      {...props}
      {...(isLeftToRight ? leftToRightProps : {})}
      {...{ 'aria-required': required, 'aria-invalid': hasError }}
      ref={input}
      aria-labelledby={props.accessibilityLabel ? undefined : labelId}
      value={text}
      onChangeText={(typed) => onChangeText?.(typed)}
      onFocus={() => {
        onFocusChange(true);
        onFocus?.();
        if (!isWeb && isSelected) setTimeout(selectAgain, SELECT_DELAY_MS);
      }}
      onBlur={() => {
        onFocusChange(false);
        onBlur?.();
      }}
      selectTextOnFocus={isSelected}
      returnKeyType={props.returnKeyType ?? 'done'}
      placeholderTextColor={Palette.neutral}
      selectionColor={hasError ? NEWCOLORS.errorRed : (props.selectionColor ?? NEWCOLORS.lightPrimaryGreen)}
      style={[
        {
          flex: 1,
          minWidth: 0,
          alignSelf: 'stretch',
          paddingVertical: 0,
          paddingHorizontal: 16,
          fontSize: 12,
          color: NEWCOLORS.minor,
          textAlign: isRtl() ? 'right' : 'left',
          // The row's border shows the focus.
          outlineStyle: 'solid',
          outlineWidth: 0,
        },
        isLeftToRight && leftToRightStyle,
        isPersianFace && userAccountStore.isPersian && { fontFamily: persianFontFamily('500'), fontWeight: 'normal' },
        props.multiline && growingStyle(numberOfLines),
        style,
      ]}
    />
  );
});
