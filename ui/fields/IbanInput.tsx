import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { AppText } from '@/ui/text/AppText';
import { AccountNumberField, type AccountNumberProps } from './AccountNumberField';
import { getBankNameIban, readIban } from './accountNumbers';
import { fieldText } from './FieldInput';
import { memoField } from './memoField';

/** An IBAN, which is handed on with its "IR", also when the field has been cleared. */
export const IbanInput = memoField(function IbanInput({ onChangeText, ...field }: AccountNumberProps) {
  const value = fieldText(field.value);
  const isForeign = value.length > 1 && !value.startsWith('IR');
  return (
    <AccountNumberField
      {...field}
      bank={getBankNameIban(value)}
      onChangeText={(typed) => onChangeText(readIban(typed))}
      under={
        isForeign ? (
          <AppText style={{ marginTop: 4, marginStart: 16, fontSize: 10, color: preferencesStore.NEWCOLORS.errorRed }}>
            {t('IBAN_SHOULD_START_WITH_IR')}
          </AppText>
        ) : null
      }
    />
  );
});
