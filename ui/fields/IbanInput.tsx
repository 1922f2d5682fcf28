import { t } from '@/core/translations/LanguageProvider';
import { AccountNumberField, type AccountNumberProps } from './AccountNumberField';
import { getBankNameIban, isForeignIban, readIban } from './accountNumbers';
import { fieldText } from './FieldInput';
import { memoField } from './memoField';

interface IbanInputProps extends AccountNumberProps {
  /** Says that a foreign IBAN doesn't belong here. */
  foreignText?: string;
}

/** An Iranian IBAN, which is handed on with its "IR", also when the field has been cleared. */
export const IbanInput = memoField(function IbanInput({ onChangeText, foreignText, ...field }: IbanInputProps) {
  const value = fieldText(field.value);
  return (
    <AccountNumberField
      {...field}
      bank={getBankNameIban(value)}
      onChangeText={(typed) => onChangeText(readIban(typed))}
      {...(isForeignIban(value) && { hasError: true, errorText: foreignText ?? t('ONLY_IRANIAN_IBANS') })}
    />
  );
});
