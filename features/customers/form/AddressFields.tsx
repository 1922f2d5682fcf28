import type { CustomerAddress } from '@/api/customers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { emptyAddress } from './toCustomerBody';

interface AddressFieldsProps {
  address: CustomerAddress | undefined;
  onChange: (address: CustomerAddress) => void;
  hasPhone?: boolean;
  hasNumericZip?: boolean;
}

/** What is asked of an address. What else a stored one holds stays. */
export function AddressFields({ address, onChange, hasPhone, hasNumericZip }: AddressFieldsProps) {
  const { t } = useTranslation();
  const field = (name: keyof CustomerAddress) => ({
    value: address?.[name],
    onChangeText: (text: string) => onChange({ ...emptyAddress, ...address, [name]: text }),
  });
  return (
    <>
      <FloatingLabelInput placeholder={t('address')} {...field('street1')} />
      <FloatingLabelInput
        placeholder={t('zipCode')}
        keyboardType={hasNumericZip ? 'numeric' : undefined}
        {...field('zipCode')}
      />
      {hasPhone ? <FloatingLabelInput placeholder={t('phone')} keyboardType="phone-pad" {...field('phone')} /> : null}
    </>
  );
}
