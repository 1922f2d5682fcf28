/*
 * Stacks a label, a box and an error line. Typed text goes from FieldInput through readTyped to
 * the caller's onChangeText and comes back as the value prop, so the only state kept here is the
 * focus, which FieldInput reports. When the field is disabled, the same value stands as plain text
 * where the input would be.
 */
import { useId, useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { leftToRightProps, leftToRightStyle } from '@/ui/look/leftToRight';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { readOnlyColour, stateColour } from './fieldColours';
import { FieldInput, fieldText, fieldWidth, readTyped, type FieldProps } from './FieldInput';
import { FieldLabelText } from './FieldLabelText';
import { memoField } from './memoField';

interface LabeledInputProps extends FieldProps {
  /**
   * Adds the star and aria-required but checks nothing. A disabled field shows no star, since the
   * user can't fill it in.
   */
  required?: boolean;
  /**
   * Colours the label, the border and the selection; the error line also needs errorText.
   */
  hasError?: boolean;
  errorText?: string;
  /** A fixed beginning that is no part of the value, such as "+98". */
  prefix?: string;
  /** Numbers, codes and addresses keep their order in the right-to-left interface too. */
  shouldBeLTR?: boolean;
  /**
   * Leaves out the input altogether, so onChangeText can't fire. An empty value shows as "-",
   * without its prefix.
   */
  disabled?: boolean;
  /** Turns Persian digits into Latin ones whatever the keyboard. */
  enDigits?: boolean;
  /**
   * Comes after the width in the style list, so a width given here wins over widthPercentage.
   */
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Left out or 0, the field takes the full width of its parent.
   */
  widthPercentage?: number;
}

/** A text field with its label above the box. */
export const LabeledInput = memoField(function LabeledInput({
  placeholder,
  required,
  hasError,
  errorText,
  prefix,
  shouldBeLTR,
  disabled,
  enDigits,
  containerStyle,
  widthPercentage,
  onChangeText,
  style,
  ...input
}: LabeledInputProps) {
  const { NEWCOLORS } = preferencesStore;
  // Ties the label to the input for screen readers; it is handed on only when a placeholder gives
  // the label its text.
  const labelId = useId();
  const [isFocused, setIsFocused] = useState(false);
  // Only a right-to-left interface needs turning. The whole row is turned, not just the input, so
  // that "+98" stays to the left of its number.
  const isForced = shouldBeLTR && isRtl();
  // The number 0 becomes empty here, but the string "0" stays: a disabled field shows "-" for the
  // first and "0" for the second.
  const value = fieldText(input.value);
  const colourFrom = (resting: string) => stateColour({ hasError, isFocused }, resting, NEWCOLORS.primary);
  // A telephone keyboard hands its digits on as they are.
  const keyboard = input.keyboardType === 'phone-pad' ? undefined : input.keyboardType;
  // Shared by the disabled and the editable box, so both keep the same corners.
  const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', borderRadius: 10 };
  return (
    <View style={[{ width: fieldWidth(widthPercentage) }, containerStyle]}>
      {placeholder ? (
        <FieldLabelText
          id={labelId}
          text={placeholder}
          required={required && !disabled}
          style={{ marginStart: 5, marginBottom: 4, fontSize: 12, color: colourFrom(NEWCOLORS.minor) }}
        />
      ) : null}
      {disabled ? (
        <View
          {...(isForced ? leftToRightProps : {})}
          style={[
            row,
            { minHeight: 48, paddingHorizontal: 16, backgroundColor: readOnlyColour() },
            isForced && leftToRightStyle,
          ]}
        >
          <AppText>{value ? `${prefix ?? ''}${value}` : '-'}</AppText>
        </View>
      ) : (
        <View
          {...(isForced ? leftToRightProps : {})}
          style={[
            row,
            {
              height: 48,
              overflow: 'hidden',
              borderWidth: 1,
              borderColor: colourFrom(NEWCOLORS.border),
              backgroundColor: NEWCOLORS.major,
            },
            isForced && leftToRightStyle,
          ]}
        >
          {prefix ? (
            <View
              style={{
                alignSelf: 'stretch',
                // A long one takes two lines: the value must be seen.
                maxWidth: '55%',
                justifyContent: 'center',
                paddingHorizontal: 10,
                borderEndWidth: 1,
                borderColor: NEWCOLORS.grey,
                backgroundColor: Palette.primaryLighter,
              }}
            >
              <AppText
                {...leftToRightProps}
                style={[leftToRightStyle, { fontSize: 12, color: Palette.neutralDarkest }]}
              >
                {prefix}
              </AppText>
            </View>
          ) : null}
          <FieldInput
            {...input}
            labelId={placeholder ? labelId : undefined}
            required={required}
            hasError={hasError}
            onFocusChange={setIsFocused}
            onChangeText={(text) => onChangeText?.(readTyped(text, keyboard, enDigits))}
            style={[
              { minHeight: 0, maxHeight: 46, textAlign: isRtl() && !isForced ? 'right' : 'left' },
              prefix ? { paddingHorizontal: 5 } : null,
              style,
            ]}
          />
        </View>
      )}
      {hasError && errorText ? (
        <AppText aria-live="polite" style={{ marginTop: 4, marginStart: 5, fontSize: 10 }}>
          {errorText}
        </AppText>
      ) : null}
    </View>
  );
});
