import type { ComponentProps } from 'react';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import type { BankPasswordForm } from './bankUserRules';

interface BankPasswordFieldsProps {
  /** Binds a field to its part of the form. */
  field: (name: keyof BankPasswordForm) => ComponentProps<typeof FloatingLabelInput>;
}

/** A new password for the internet bank, and the same once more. */
export function BankPasswordFields({ field }: BankPasswordFieldsProps) {
  const { t } = useTranslation();
  const hidden = { secureTextEntry: true, shouldBeEn: true, textContentType: 'none' } as const;
  return (
    <>
      <FloatingLabelInput
        {...field('password')}
        {...hidden}
        placeholder={t('PASSWORD')}
        errorText={t('INTERNET_BANK_PASSWORD_PATTERN_TEXT')}
      />
      <FloatingLabelInput {...field('confirmPassword')} {...hidden} placeholder={t('CONFIRM_PASSWORD')} />
    </>
  );
}
