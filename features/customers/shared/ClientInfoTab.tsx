import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { GreyRow } from '@/ui/cards/GreyRow';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Loading } from '@/ui/waiting/Loading';
import type { ClientForm } from './clientQueries';
import { AddressBlock, CustomFieldRow } from './clientRows';

interface ClientInfoTabProps {
  clientData: ClientForm;
  isLoadingClient: boolean;
}

/** Whatever is known of a person: only the rows that hold something. */
export const ClientInfoTab = observer(function ClientInfoTab({ clientData, isLoadingClient }: ClientInfoTabProps) {
  const { t } = useTranslation();
  if (isLoadingClient) return <Loading height={160} />;
  const { type, companyName, employeeTitle, customFields, billingAddress, shippingAddress } = clientData;
  const numbers = [
    ['phone', clientData.phone],
    ['mobile', clientData.mobile],
    ['email', clientData.email],
    [`${type}_NATIONAL_ID`, clientData.nationalId],
    ['ECONOMIC_ID', clientData.economicId],
  ];
  return (
    <View style={{ gap: 8, padding: 16 }}>
      {type === 'INDIVIDUAL' && companyName ? <GreyRow title={t('company')} value={companyName} /> : null}
      {employeeTitle ? <GreyRow title={t('EMPLOYEE_TITLE')} value={employeeTitle} /> : null}
      {numbers.map(([title, value]) =>
        value ? <GreyRow key={title} title={t(title)} value={leftToRightText(value)} /> : null,
      )}
      {customFields?.map((field) => (
        <CustomFieldRow key={field.fieldId} {...field} />
      ))}
      <AddressBlock title={t('billingAddress')} address={billingAddress} />
      <AddressBlock title={t('shippingAddress')} address={shippingAddress} />
    </View>
  );
});
