import type { ComponentProps } from 'react';
import { useTranslation } from '@/core/translations/LanguageProvider';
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

/** The field for an Iranian mobile number. Foreign ones stay in it, and are told. */
export function MobileField({ label, onChange, hasError, errorText, ...field }: MobileFieldProps) {
  const { t } = useTranslation();
  const isForeign = !isMobileStart(field.value);
  return (
    <LabeledInput
      {...field}
      hasError={hasError || isForeign}
      errorText={isForeign ? t('ONLY_IRANIAN_MOBILE') : errorText}
      placeholder={label}
      prefix="+98"
      shouldBeLTR
      required
      keyboardType="numeric"
      autoComplete="tel-national"
      // Pasted numbers may begin with "0" or "+98". A number that is too long isn't cut, as it would become somebody
      // else's.
      onChangeText={(text) => onChange(normalizeMobile(text))}
    />
  );
}
