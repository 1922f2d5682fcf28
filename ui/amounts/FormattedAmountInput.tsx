import { useState } from 'react';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { fieldText } from '@/ui/fields/FieldInput';
import { FloatingField } from '@/ui/fields/FloatingField';
import { memoField } from '@/ui/fields/memoField';
import { noteUnderField } from '@/ui/fields/noteUnderField';
import { useTypedAmount } from '@/ui/fields/typedAmount';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import type { AmountInputProps } from './AmountInput';
import { amountFormat, amountInTomans, businessCurrency } from './businessCurrency';
import { priceError } from './moneyError';

interface FormattedAmountInputProps extends AmountInputProps {
  /** Leaves out the amount in words. */
  hideToman?: boolean;
  helperText?: string;
}

/** An amount that is grouped while it is typed and handed on without its separators. Its own error text is for prices. */
export const FormattedAmountInput = memoField(function FormattedAmountInput({
  value,
  currency,
  hideToman,
  helperText,
  errorText,
  onChangeText,
  ...field
}: FormattedAmountInputProps) {
  const [text, setText] = useState(fieldText(value));
  const [lastValue, setLastValue] = useState(value);
  if (!Object.is(value, lastValue)) {
    setLastValue(value);
    // For "12." a screen that keeps numbers gives back 12, and for "0." it gives 0: the typed text then stays.
    if (typeof value !== 'number' || !Object.is(value, Number(text))) setText(fieldText(value));
  }

  const format = amountFormat(currency);
  const { shown, read } = useTypedAmount(text, format, { isGrouped: true });
  const change = (typed: string) => {
    const amount = read(typed).replace('-', '');
    // Taking only the digits out of a text that is no number could make another amount of it.
    if (!/^\d*\.?\d*$/.test(amount)) return;
    setText(amount);
    onChangeText(amount);
  };

  const { hasError, hasSearchButton, secureTextEntry } = field;
  const tomans = hasError || hideToman || secureTextEntry ? '' : amountInTomans(value);
  return (
    <FloatingField
      {...field}
      errorText={errorText ?? t(priceError(value) ?? 'largeNumberError')}
      keyboardType={field.keyboardType ?? 'decimal-pad'}
      value={shown}
      separator={format[0]}
      onChangeText={change}
      isPersianFace
      hasEye={secureTextEntry}
      end={
        secureTextEntry || hasSearchButton ? null : (
          <AppText style={{ marginEnd: 16, fontSize: 14 }}>{currency || businessCurrency()}</AppText>
        )
      }
      under={
        tomans || helperText ? (
          <AppText style={[noteUnderField, { color: preferencesStore.NEWCOLORS.neutralDarker }]}>
            {tomans ? <AppText style={{ fontSize: 10, color: Palette.neutral }}>{tomans}</AppText> : null}
            {tomans && helperText ? '\n' : null}
            {helperText}
          </AppText>
        ) : null
      }
    />
  );
});
