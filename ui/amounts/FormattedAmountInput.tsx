import { useState } from 'react';
import { fieldText } from '@/ui/fields/FieldInput';
import { FloatingField } from '@/ui/fields/FloatingField';
import { memoField } from '@/ui/fields/memoField';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { convertTypedAmount } from '@/ui/text/digits';
import type { AmountInputProps } from './AmountInput';
import { amountInTomans, businessCurrency } from './businessCurrency';
import { readPastedAmount } from './pastedAmount';

interface FormattedAmountInputProps extends AmountInputProps {
  /** Leaves out the amount in words. */
  hideToman?: boolean;
}

/** The text with its whole part in groups of three; the rest stays as typed, an open "12." too. */
function groupDigits(text: string): string {
  const [whole, ...fraction] = text.split('.');
  return [whole.replaceAll(/(?<=\d)(?=(?:\d{3})+(?!\d))/g, ','), ...fraction].join('.');
}

/** An amount that is grouped while it is typed and handed on without its separators. */
export const FormattedAmountInput = memoField(function FormattedAmountInput({
  value,
  currency,
  hideToman,
  onChangeText,
  ...field
}: FormattedAmountInputProps) {
  const [text, setText] = useState(fieldText(value));
  const [lastValue, setLastValue] = useState(value);
  if (!Object.is(value, lastValue)) {
    setLastValue(value);
    // A screen that keeps numbers gives back 12 for "12." and 0 for "0.": what is being typed then stays.
    if (typeof value !== 'number' || !Object.is(value, Number(text))) setText(fieldText(value));
  }

  const change = (typed: string) => {
    const amount = convertTypedAmount(readPastedAmount(typed, groupDigits(text))).replaceAll(/[^\d.]/g, '');
    if (amount.split('.').length > 2) return;
    setText(amount);
    onChangeText(amount);
  };

  const { hasError, hasSearchButton, secureTextEntry } = field;
  const tomans = hasError || hideToman || secureTextEntry ? '' : amountInTomans(value);
  return (
    <FloatingField
      {...field}
      keyboardType={field.keyboardType ?? 'decimal-pad'}
      value={groupDigits(text)}
      separator=","
      onChangeText={change}
      isPersianFace
      hasEye={secureTextEntry}
      end={
        secureTextEntry || hasSearchButton ? null : (
          <AppText style={{ marginEnd: 16, fontSize: 14 }}>{currency || businessCurrency()}</AppText>
        )
      }
      under={
        tomans ? (
          <AppText style={{ marginTop: 4, marginHorizontal: 16, fontSize: 10, color: Palette.neutral }}>
            {tomans}
          </AppText>
        ) : null
      }
    />
  );
});
