import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CustomerInfo } from '@/api/invoices';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AddressBlock, CustomFieldRow } from '@/features/customers/shared/clientRows';
import { GreyRow } from '@/ui/cards/GreyRow';
import { leftToRightText } from '@/ui/look/leftToRight';

const numbers = ['phone', 'mobile', 'email'] as const;

/** Whom a document is for, as the document has them. */
export const InvoiceDetailCustomer = observer(function InvoiceDetailCustomer({
  customerInfo = {},
}: {
  customerInfo?: CustomerInfo;
}) {
  const { t } = useTranslation();
  const { customerDisplayName, type, companyName, customFields, billingAddress, shippingAddress } = customerInfo;
  return (
    <View style={{ gap: 8 }}>
      <GreyRow title={t('NAME')} value={customerDisplayName} />
      {type === 'INDIVIDUAL' && companyName ? <GreyRow title={t('company')} value={companyName} /> : null}
      {numbers.map((name) => {
        const value = customerInfo[name];
        return value ? <GreyRow key={name} title={t(name)} value={leftToRightText(value)} /> : null;
      })}
      {customFields?.map((field) => (
        <CustomFieldRow key={field.fieldId} {...field} />
      ))}
      <AddressBlock title={t('billingAddress')} address={billingAddress} />
      <AddressBlock title={t('shippingAddress')} address={shippingAddress} />
    </View>
  );
});
