import { useState } from 'react';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { isValidEmail } from './contactRules';

interface EmailFieldProps {
  value: string | undefined;
  onChangeText: (email: string) => void;
}

/** Says what is wrong once the field is left, not while it is being typed in. */
export function EmailField({ value, onChangeText }: EmailFieldProps) {
  const { t } = useTranslation();
  // A stored address may be wrong already.
  const [hasError, setHasError] = useState(!isValidEmail(value));
  return (
    <FloatingLabelInput
      placeholder={t('email')}
      keyboardType="email-address"
      autoCapitalize="none"
      value={value}
      onChangeText={(text) => {
        setHasError(false);
        onChangeText(text);
      }}
      onBlur={() => setHasError(!isValidEmail(value))}
      hasError={hasError}
      errorText={t('INVALID_EMAIL')}
    />
  );
}
