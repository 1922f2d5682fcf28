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
  ['debitAmount', 'OPENING_DEBIT_AMOUNT', 'creditAmount'],
  ['creditAmount', 'OPENING_CREDIT_AMOUNT', 'debitAmount'],
] as const;

/** What an account begins the year with, on one of its sides: an amount that is typed takes the place of the other. */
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
      {fields.map(([field, label, other]) => {
        const error = moneyError(amounts[field], { before: stored[field] });
        return (
          <AmountInput
            key={field}
            widthPercentage={49}
            keyboardType="decimal-pad"
            placeholder={currency ? `${t(label)} (${currency})` : t(label)}
            required={required.includes(field)}
            value={amounts[field]}
            onChangeText={(text) => {
              onChangeAmount(text, field);
              if (Number(text) && !moneyError(text)) onChangeAmount('0', other);
            }}
            hasError={error !== undefined}
            errorText={error && t(error)}
          />
        );
      })}
    </View>
  );
});
