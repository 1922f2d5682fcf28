import { useState } from 'react';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { LabeledInput } from '@/ui/fields/LabeledInput';
import { isValidSlug } from './payAddress';

interface PayAddressFieldProps {
  identity: string;
  onChange: (identity: string) => void;
}

/** The last part of a payment page's address. It says what is wrong once something has been typed. */
export function PayAddressField({ identity, onChange }: PayAddressFieldProps) {
  const { t } = useTranslation();
  const [isTyped, setIsTyped] = useState(false);
  return (
    <LabeledInput
      placeholder={t('PELORA_PAY_URL')}
      required
      prefix={`${preferencesStore.peloraPayLink}/`}
      shouldBeLTR
      autoCapitalize="none"
      autoCorrect={false}
      keyboardType="email-address"
      value={identity}
      onChangeText={(text) => {
        setIsTyped(true);
        onChange(text);
      }}
      hasError={isTyped && !isValidSlug(identity)}
      errorText={t('NOT_VALID_PAY_URL')}
    />
  );
}
