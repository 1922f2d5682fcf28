import { LabeledInput } from '@/ui/LabeledInput';
import { isMobileStart } from '../shared/contact';

interface MobileFieldProps {
  /** Already translated. */
  label: string;
  /** Ten digits, behind "+98". */
  value: string;
  onChange: (digits: string) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  onSubmitEditing?: () => void;
  hasError: boolean;
  errorText: string;
}

/** The field for a mobile number. It takes nothing but digits, of which the first is a 9. */
export function MobileField({ label, onChange, ...field }: MobileFieldProps) {
  return (
    <LabeledInput
      {...field}
      placeholder={label}
      prefix="+98"
      shouldBeLTR
      required
      keyboardType="numeric"
      autoComplete="tel-national"
      maxLength={10}
      onChangeText={(text) => {
        if (isMobileStart(text)) onChange(text);
      }}
    />
  );
}
