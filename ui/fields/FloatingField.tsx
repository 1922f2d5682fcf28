import { useId, useState, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { EyeButton } from '@/ui/buttons/EyeButton';
import { SearchButton } from '@/ui/buttons/SearchButton';
import { AppText } from '@/ui/text/AppText';
import { FadeInText } from '@/ui/text/FadeInText';
import { focusColour, stateColour } from './fieldColours';
import { FieldInput, fieldText, fieldWidth, type FieldProps } from './FieldInput';
import { FloatingLabel } from './FloatingLabel';
import { noteUnderField } from './noteUnderField';

/** What the fields with a floating label take. */
export interface FloatingFieldProps extends FieldProps {
  required?: boolean;
  hasError?: boolean;
  startingText?: string;
  inputBG?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** Percent of the parent's width. */
  widthPercentage?: number;
  widthNumber?: number;
}

export interface FloatingFieldLook {
  errorText?: string;
  /** The text inside the empty input, beside the label above it. */
  hint?: string;
  isPersianFace?: boolean;
  separator?: string;
  hasPlainFocus?: boolean;
  hasEye?: boolean;
  hasSearchButton?: boolean;
  handleSearch?: () => void;
  /** What stands in the row before the input. */
  start?: ReactNode;
  /** What stands in the row after the input. */
  end?: ReactNode;
  /** What stands under the row when no error text does. */
  under?: ReactNode;
}

/** The row, label and behaviour that the fields with a floating label share. */
export const FloatingField = observer(function FloatingField({
  placeholder,
  required,
  hasError,
  errorText,
  startingText,
  inputBG,
  containerStyle,
  widthPercentage,
  widthNumber,
  secureTextEntry,
  hint,
  hasPlainFocus,
  hasEye,
  hasSearchButton,
  handleSearch,
  start,
  end,
  under,
  ...input
}: FloatingFieldProps & FloatingFieldLook) {
  const { NEWCOLORS } = preferencesStore;
  const labelId = useId();
  const [isFocused, setIsFocused] = useState(false);
  const [isSecure, setIsSecure] = useState(secureTextEntry);
  // The starting text stands where the label would rest.
  const isRaised = isFocused || fieldText(input.value) !== '' || Boolean(startingText);
  const background = inputBG ?? NEWCOLORS.major;
  const focused = hasPlainFocus ? NEWCOLORS.primary : focusColour();
  const colourFrom = (resting: string) => stateColour({ hasError, isFocused }, resting, focused);
  return (
    <View style={[{ width: fieldWidth(widthPercentage, widthNumber), marginTop: 16 }, containerStyle]}>
      <View
        style={{
          height: input.multiline ? undefined : 48,
          minHeight: 48,
          flexDirection: 'row',
          alignItems: 'center',
          borderWidth: 1,
          borderRadius: 10,
          borderColor: colourFrom(NEWCOLORS.border),
          backgroundColor: background,
        }}
      >
        {placeholder ? (
          <FloatingLabel
            id={labelId}
            text={placeholder}
            required={required}
            isRaised={isRaised}
            // As wide as a currency.
            iconSize={end ? 32 : undefined}
            colour={colourFrom(NEWCOLORS.minor)}
            background={background}
          />
        ) : null}
        {start}
        {startingText ? <AppText style={{ marginStart: 16, marginEnd: -6 }}>{startingText}</AppText> : null}
        <FieldInput
          {...input}
          labelId={placeholder ? labelId : undefined}
          // The resting label lies where the hint would be.
          placeholder={isRaised || !placeholder ? hint : undefined}
          required={required}
          hasError={hasError}
          secureTextEntry={isSecure}
          onFocusChange={setIsFocused}
        />
        {hasEye ? <EyeButton isSecure={isSecure} onPress={() => setIsSecure(!isSecure)} /> : null}
        {hasSearchButton ? <SearchButton onPress={handleSearch} /> : null}
        {end}
      </View>
      {hasError && errorText ? (
        <FadeInText style={[noteUnderField, { color: NEWCOLORS.errorRed }]}>{errorText}</FadeInText>
      ) : (
        under
      )}
    </View>
  );
});
