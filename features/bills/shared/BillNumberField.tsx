import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { normalizeMobile } from '@/features/account/shared/contact';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { LabeledInput } from '@/ui/fields/LabeledInput';

const labels = {
  billId: 'BILL_ID',
  payId: 'PAY_ID',
  mobileNumber: 'mobile',
  fixedLineNumber: 'FIXED_LINE_NUMBER_WITH_CITY_CODE',
} as const;

interface BillNumberFieldProps {
  name: keyof typeof labels;
  value: string;
  onChange: (number: string) => void;
  /** What was typed is being asked for. */
  isHeld: boolean;
}

/** A number by which a bill is asked for. */
export const BillNumberField = observer(function BillNumberField({
  name,
  value,
  onChange,
  isHeld,
}: BillNumberFieldProps) {
  const { t } = useTranslation();
  const field = {
    placeholder: t(labels[name]),
    required: true,
    value,
    // Pasted numbers may have groups.
    onChangeText: (text: string) => onChange(text.replaceAll(/[\s-]/g, '')),
    editable: !isHeld,
  };
  if (name === 'billId' || name === 'payId') return <FloatingLabelInput {...field} keyboardType="number-pad" />;
  return (
    <LabeledInput
      {...field}
      prefix="+98"
      shouldBeLTR
      enDigits
      keyboardType="phone-pad"
      // Most people know their number by its leading "0".
      onChangeText={(text) => onChange(normalizeMobile(text))}
    />
  );
});
