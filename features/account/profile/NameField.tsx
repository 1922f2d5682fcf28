import { useState } from 'react';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';

interface NameFieldProps {
  /** Already translated, like the error. */
  label: string;
  errorText: string;
  value: string;
  isGood: boolean;
  onChange: (text: string) => void;
}

/** A required name. What is wrong with it shows once the user has left the field. */
export function NameField({ label, errorText, value, isGood, onChange }: NameFieldProps) {
  const [wasLeft, setWasLeft] = useState(false);
  return (
    <FloatingLabelInput
      placeholder={label}
      required
      value={value}
      onChangeText={onChange}
      onFocus={() => setWasLeft(false)}
      onBlur={() => setWasLeft(true)}
      hasError={wasLeft && !isGood}
      errorText={errorText}
    />
  );
}
