import type { ComponentProps } from 'react';
import { LabeledInput } from '@/ui/fields/LabeledInput';
import { isMobileStart, normalizeMobile } from './contact';

type SharedProps =
  | 'onFocus'
  | 'onBlur'
  | 'onSubmitEditing'
  | 'hasError'
  | 'errorText'
  | 'containerStyle'
  | 'accessibilityLabel';

interface MobileFieldProps extends Pick<ComponentProps<typeof LabeledInput>, SharedProps> {
  /** Already translated. */
  label?: string;
  /** Ten digits, behind "+98". */
  value: string;
  onChange: (digits: string) => void;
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
      onChangeText={(text) => {
        // Pasted numbers may begin with "0" or "+98". A number that is too long isn't cut, as it would become somebody
        // else's.
        const digits = normalizeMobile(text);
        if (isMobileStart(digits)) onChange(digits);
      }}
    />
  );
}
