import type { ComponentProps } from 'react';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { cardAddressErrors, type CardAddress } from './cardAddress';

interface CardAddressProps {
  /** Binds a field to its part of the form. */
  field: (name: keyof CardAddress) => ComponentProps<typeof FloatingLabelInput>;
}

/** The fields for where a card goes, but for the postal code. */
export function CardAddressFields({ field }: CardAddressProps) {
  const { t } = useTranslation();
  const checked = (name: keyof CardAddress) => ({ ...field(name), errorText: t(cardAddressErrors[name]) });
  return (
    <>
      <FloatingLabelInput {...checked('province')} placeholder={t('PROVINCE')} />
      <FloatingLabelInput {...checked('city')} placeholder={t('city')} />
      <FloatingLabelInput {...checked('address')} placeholder={t('CARD_RECEIVE_ADDRESS')} multiline numberOfLines={3} />
    </>
  );
}

export function PostalCodeField({ field }: CardAddressProps) {
  const { t } = useTranslation();
  return (
    <FloatingLabelInput
      {...field('postalCode')}
      placeholder={t('postalCode')}
      errorText={t(cardAddressErrors.postalCode)}
      keyboardType="numeric"
      selectTextOnFocus
    />
  );
}
