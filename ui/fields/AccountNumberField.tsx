import { View } from 'react-native';
import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { BankLogo, type BankKey } from '@/ui/icons/BankLogo';
import { fieldText } from './FieldInput';
import { FloatingField, type FloatingFieldLook, type FloatingFieldProps } from './FloatingField';

/** What the fields for card numbers and IBANs take. `placeholder` stands in the empty field. */
export interface AccountNumberProps extends FloatingFieldProps {
  onChangeText: (text: string) => void;
  /** Called after the clear button has emptied the field. */
  onClear?: () => void;
  errorText?: string;
}

interface AccountNumberFieldProps extends AccountNumberProps, Pick<FloatingFieldLook, 'separator'> {
  bank: BankKey | null;
}

/** The row that shows the number of an account between its bank and the button that clears it. */
export function AccountNumberField({ bank, onClear, placeholder, ...field }: AccountNumberFieldProps) {
  const clear = () => {
    field.onChangeText('');
    onClear?.();
  };
  const side = { width: 40, alignItems: 'center' } as const;
  return (
    <FloatingField
      keyboardType="number-pad"
      autoComplete="off"
      autoCorrect={false}
      accessibilityLabel={placeholder}
      {...field}
      hint={placeholder}
      isPersianFace
      style={[{ paddingHorizontal: 0, textAlign: 'center' }, field.style]}
      start={<View style={side}>{bank ? <BankLogo bank={bank} /> : null}</View>}
      end={
        <View style={side}>
          {fieldText(field.value) ? <IconButton icon="close-circle" label={t('clearText')} onPress={clear} /> : null}
        </View>
      }
    />
  );
}
