import { fieldText } from '@/ui/fields/FieldInput';
import { FloatingField, type FloatingFieldProps } from '@/ui/fields/FloatingField';
import { memoField } from '@/ui/fields/memoField';
import { noteUnderField } from '@/ui/fields/noteUnderField';
import { useTypedAmount } from '@/ui/fields/typedAmount';
import { AppText } from '@/ui/text/AppText';
import { amountFormat, amountInTomans } from './businessCurrency';
import { isDecimalNumber } from './checks';
import { CurrencyText } from './CurrencyText';

export interface AmountInputProps extends FloatingFieldProps {
  onChangeText: (text: string) => void;
  errorText?: string;
  /** Needs `handleSearch`. */
  hasSearchButton?: boolean;
  handleSearch?: () => void;
  /** In place of the business's own currency. */
  currency?: string;
}

/** An amount as it is typed, and under it the same amount as the business writes it and in words. */
export const AmountInput = memoField(function AmountInput({ currency, onChangeText, ...field }: AmountInputProps) {
  const { value, hasError, secureTextEntry } = field;
  const tomans = amountInTomans(value);
  const { shown, read } = useTypedAmount(fieldText(value), amountFormat(currency));
  const isReadBack = !hasError && !secureTextEntry && value && isDecimalNumber(value);
  return (
    <FloatingField
      {...field}
      hasPlainFocus
      isPersianFace
      hasEye={secureTextEntry}
      value={shown}
      onChangeText={(text) => onChangeText(read(text))}
      under={
        isReadBack ? (
          <AppText style={noteUnderField}>
            {/* Keeps the line from right to left when it begins with a Latin currency code. */}
            {tomans ? '\u200f' : null}
            <CurrencyText currency={currency} style={{ fontSize: 10 }}>
              {value}
            </CurrencyText>
            {tomans ? <AppText style={{ fontSize: 10, fontWeight: '500' }}>{` - ${tomans}`}</AppText> : null}
          </AppText>
        ) : null
      }
    />
  );
});
