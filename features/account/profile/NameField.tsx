import { useState } from 'react';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { isName } from './profileRules';

interface NameFieldProps {
  /** Already translated, like the error. */
  label: string;
  errorText: string;
  value: string;
  onChange: (text: string) => void;
}

/** A required name. What is wrong with it shows once the user has left the field. */
export function NameField({ label, errorText, value, onChange }: NameFieldProps) {
  const [hasError, setHasError] = useState(false);
  return (
    <FloatingLabelInput
      placeholder={label}
      required
      value={value}
      onChangeText={onChange}
      onFocus={() => setHasError(false)}
      onBlur={() => setHasError(!isName(value))}
      hasError={hasError}
      errorText={errorText}
    />
  );
}
