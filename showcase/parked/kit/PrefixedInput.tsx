/*
 * Draws a labelled text box with an optional fixed text at its start, a button at its end and one
 * small line below. The value belongs to the caller, while the field itself keeps only whether it
 * has focus and whether its text is hidden. Focus and error together set the colour of label and
 * border. The line below shows either the error or a preview of the typed value joined to the
 * example.
 */
import { useId, useState } from 'react';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { EyeButton } from '@/ui/buttons/EyeButton';
import { SearchButton } from '@/ui/buttons/SearchButton';
import { leftToRightProps, leftToRightStyle } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { FadeInText } from '@/ui/text/FadeInText';
import { stateColour } from '@/ui/fields/fieldColours';
import { FieldInput, fieldText, fieldWidth, type FieldProps } from '@/ui/fields/FieldInput';
import { FieldLabelText } from '@/ui/fields/FieldLabelText';
import { memoField } from '@/ui/fields/memoField';

interface PrefixedInputProps extends FieldProps {
  required?: boolean;
  hasError?: boolean;
  /**
   * Shown only together with `hasError`; on its own it has no effect.
   */
  errorText?: string;
  /**
   * Stands inside the box before the input and is not part of the value or of the preview.
   */
  startingText?: string;
  /** Shown before the value in the preview under the box, such as the address that the value completes. */
  example?: string;
  /** Needs `handleSearch`. */
  hasSearchButton?: boolean;
  handleSearch?: () => void;
  widthPercentage?: number;
}

/** A field that shows below it what the typed text will be part of. */
export const PrefixedInput = memoField(function PrefixedInput({
  placeholder,
  required,
  hasError,
  errorText,
  startingText,
  example,
  hasSearchButton,
  handleSearch,
  widthPercentage,
  secureTextEntry,
  ...input
}: PrefixedInputProps) {
  // Props in `input` are spread after the keyboard defaults, so a caller can choose another
  // keyboard, but before the label, error and focus props, which the field keeps in its own hands.
  const { NEWCOLORS } = preferencesStore;
  const labelId = useId();
  const [isFocused, setIsFocused] = useState(false);
  // The prop gives only the starting state; after that the eye button switches it. The button's
  // presence depends on the prop itself, so it stays when the text is revealed. A secret field
  // shows the eye even if a search button is asked for, as there is room for one.
  const [isSecure, setIsSecure] = useState(secureTextEntry);
  // The preview needs this as text: with the example 'shop-' and the value '12' it reads
  // 'shop-12'. It is left out while the value is empty or there is an error, even one without a
  // text.
  const value = fieldText(input.value);
  // Label and border differ only in their resting colour, so both change together on focus or
  // error.
  const colourFrom = (resting: string) => stateColour({ hasError, isFocused }, resting, NEWCOLORS.primary);
  const smallText = { marginTop: 4, marginHorizontal: 5, fontSize: 10 };
  return (
    <View style={{ width: fieldWidth(widthPercentage) }}>
      <FieldLabelText
        id={labelId}
        text={placeholder}
        required={required}
        style={{ marginStart: 5, marginBottom: 4, fontSize: 12, color: colourFrom(NEWCOLORS.minor) }}
      />
      <View
        style={{
          minHeight: 48,
          flexDirection: 'row',
          alignItems: 'center',
          borderWidth: 1,
          borderRadius: 10,
          borderColor: colourFrom(NEWCOLORS.border),
          backgroundColor: NEWCOLORS.major,
        }}
      >
        {startingText ? <AppText style={{ marginStart: 16, marginEnd: -6 }}>{startingText}</AppText> : null}
        <FieldInput
          autoCapitalize="none"
          keyboardType="email-address"
          {...input}
          labelId={labelId}
          required={required}
          hasError={hasError}
          secureTextEntry={isSecure}
          onFocusChange={setIsFocused}
        />
        {secureTextEntry || hasSearchButton ? (
          <View style={{ width: 50, marginEnd: 10, alignItems: 'center' }}>
            {secureTextEntry ? (
              <EyeButton isSecure={isSecure} onPress={() => setIsSecure(!isSecure)} />
            ) : (
              <SearchButton onPress={handleSearch} />
            )}
          </View>
        ) : null}
      </View>
      {hasError && errorText ? (
        <AppText aria-live="polite" style={[smallText, { color: NEWCOLORS.errorRed }]}>
          {errorText}
        </AppText>
      ) : null}
      {!hasError && example && value ? (
        <FadeInText
          {...leftToRightProps}
          style={[leftToRightStyle, smallText, { alignSelf: 'flex-start', fontWeight: '500' }]}
        >
          {example + value}
        </FadeInText>
      ) : null}
    </View>
  );
});
