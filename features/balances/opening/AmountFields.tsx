import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AmountInput } from '@/ui/amounts/AmountInput';
import { businessCurrency } from '@/ui/amounts/businessCurrency';
import { moneyError } from '@/ui/amounts/moneyError';
import { observer } from 'mobx-react-lite';
import type { AmountTexts, StoredAmounts } from './typedAmounts';

interface AmountFieldsProps {
  amounts: AmountTexts;
  stored?: StoredAmounts;
  onChangeAmount: (text: string, field: keyof AmountTexts) => void;
  required?: readonly (keyof AmountTexts)[];
}

const fields = [
  ['debitAmount', 'OPENING_DEBIT_AMOUNT'],
  ['creditAmount', 'OPENING_CREDIT_AMOUNT'],
] as const;

/** What stands on either side of an account as the year begins. */
export const AmountFields = observer(function AmountFields({
  amounts,
  stored = {},
  onChangeAmount,
  required = [],
}: AmountFieldsProps) {
  const { t } = useTranslation();
  const currency = businessCurrency();
  return (
    <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
      {fields.map(([field, label]) => {
        const error = moneyError(amounts[field], { before: stored[field] });
        return (
          <AmountInput
            key={field}
            widthPercentage={49}
            keyboardType="decimal-pad"
            placeholder={currency ? `${t(label)} (${currency})` : t(label)}
            required={required.includes(field)}
            value={amounts[field]}
            onChangeText={(text) => onChangeAmount(text, field)}
            hasError={error !== undefined}
            errorText={error && t(error)}
          />
        );
      })}
    </View>
  );
});
