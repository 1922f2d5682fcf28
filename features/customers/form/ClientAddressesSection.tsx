import { observer } from 'mobx-react-lite';
import type { CustomerAddress } from '@/api/customers';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FieldGroup } from '@/ui/cards/FieldGroup';
import { CollapsibleSection } from '@/ui/cards/CollapsibleSection';
import { SwitchRow } from '@/ui/choices/SwitchRow';
import { AppText } from '@/ui/text/AppText';
import { AddressFields } from './AddressFields';
import type { FormSectionProps } from './formSection';

interface ClientAddressesSectionProps extends FormSectionProps {
  isEmployee: boolean;
}

/** Where invoices and goods go. The second address is kept while the switch says that there is only one. */
export const ClientAddressesSection = observer(function ClientAddressesSection({
  isExpanded,
  onToggle,
  formState,
  updateFormState,
  isEmployee,
}: ClientAddressesSectionProps) {
  const { t } = useTranslation();
  const { isShippingSame = false, billingAddress, shippingAddress } = formState;
  const changeBilling = (address: CustomerAddress) => updateFormState({ billingAddress: address });
  return (
    <CollapsibleSection title={t('PEOPLE_ADDRESS')} icon="location" isExpanded={isExpanded} onToggle={onToggle}>
      <AppText>{t('PEOPLE_ADDRESS_DESCRIPTION')}</AppText>
      {isEmployee ? null : (
        <SwitchRow
          title={t('BILLING_SHIPPING_IS_SAME')}
          value={isShippingSame}
          valueText={isShippingSame ? t('YES') : t('NO')}
          helperText={t('BILLING_SHIPPING_IS_SAME_HELPER')}
          containerStyle={{ backgroundColor: preferencesStore.NEWCOLORS.major }}
          onValueChange={(isSame) => updateFormState({ isShippingSame: isSame })}
        />
      )}
      {isShippingSame ? (
        <AddressFields hasNumericZip hasPhone={!isEmployee} address={billingAddress} onChange={changeBilling} />
      ) : (
        <>
          <AddressBox title={t('BILLING_ADDRESS')} address={billingAddress} onChange={changeBilling} />
          <AddressBox
            title={t('SHIPPING_ADDRESS')}
            address={shippingAddress}
            onChange={(address) => updateFormState({ shippingAddress: address })}
          />
        </>
      )}
    </CollapsibleSection>
  );
});

interface AddressBoxProps {
  title: string;
  address: CustomerAddress | undefined;
  onChange: (address: CustomerAddress) => void;
}

const AddressBox = observer(function AddressBox({ title, ...fields }: AddressBoxProps) {
  return (
    <FieldGroup>
      <AppText style={{ fontSize: 14, fontWeight: '700' }}>{title}</AppText>
      <AddressFields hasPhone {...fields} />
    </FieldGroup>
  );
});
