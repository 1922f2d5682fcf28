import { useState, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { BankLogo, type BankKey } from '@/ui/icons/BankLogo';
import { FadeInText } from '@/ui/text/FadeInText';
import { focusColour, stateColour } from './fieldColours';
import { FieldInput, fieldText, fieldWidth, type FieldProps } from './FieldInput';

/** What the fields for card numbers and IBANs take. `placeholder` stands in the empty field. */
export interface AccountNumberProps extends FieldProps {
  onChangeText: (text: string) => void;
  /** Called after the clear button has emptied the field. */
  onClear?: () => void;
  hasError?: boolean;
  errorText?: string;
  inputBG?: string;
  containerStyle?: StyleProp<ViewStyle>;
  widthPercentage?: number;
  widthNumber?: number;
}

interface AccountNumberFieldProps extends AccountNumberProps {
  bank: BankKey | null;
  separator?: string;
  /** Stands under the row besides the error. */
  under?: ReactNode;
}

/** The row that shows a number of an account between its bank and the button that clears it. */
export const AccountNumberField = observer(function AccountNumberField({
  bank,
  onClear,
  hasError,
  errorText,
  inputBG,
  containerStyle,
  widthPercentage,
  widthNumber,
  under,
  ...input
}: AccountNumberFieldProps) {
  const { border, errorRed, major } = preferencesStore.NEWCOLORS;
  const [isFocused, setIsFocused] = useState(false);
  const clear = () => {
    input.onChangeText('');
    onClear?.();
  };
  const side = { width: 40, alignItems: 'center' } as const;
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
          borderColor: stateColour({ hasError, isFocused }, border, focusColour()),
          backgroundColor: inputBG ?? major,
        }}
      >
        <View style={side}>{bank ? <BankLogo bank={bank} /> : null}</View>
        <FieldInput
          keyboardType="number-pad"
          autoComplete="off"
          autoCorrect={false}
          accessibilityLabel={input.placeholder}
          {...input}
          isPersianFace
          hasError={hasError}
          onFocusChange={setIsFocused}
          style={[{ paddingHorizontal: 0, textAlign: 'center' }, input.style]}
        />
        <View style={side}>
          {fieldText(input.value) ? <IconButton icon="close-circle" label={t('clearText')} onPress={clear} /> : null}
        </View>
      </View>
      {hasError && errorText ? (
        <FadeInText style={{ marginTop: 4, marginStart: 16, fontSize: 10, color: errorRed }}>{errorText}</FadeInText>
      ) : null}
      {under}
    </View>
  );
});
