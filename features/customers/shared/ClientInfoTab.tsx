import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CustomerAddress, CustomFieldValue } from '@/api/customers';
import { openTypedAddress } from '@/core/platform/openAddress';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { GreyRow } from '@/ui/cards/GreyRow';
import { hasNonEmptyProperty } from '@/ui/lists/filters';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import type { ClientForm } from './clients';
import { generateAddress } from './customerAddress';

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

const CustomFieldRow = observer(function CustomFieldRow({ name, type, value }: CustomFieldValue) {
  const { t } = useTranslation();
  if (type === 'BOOLEAN') return <GreyRow title={name} value={t(value ? 'YES' : 'NO')} />;
  if (type === 'DATE') return <GreyRow title={name} valueType="date" value={value ? Number(value) : undefined} />;
  const text = String(value ?? '');
  if (type !== 'LINK' || !text) return <GreyRow title={name} value={text} />;
  return <GreyRow title={name} value={leftToRightText(text)} onPress={() => void openTypedAddress(text)} />;
});

const AddressBlock = observer(function AddressBlock({ title, address }: { title: string; address?: CustomerAddress }) {
  const { t } = useTranslation();
  if (!address || !hasNonEmptyProperty(address)) return null;
  const { border } = preferencesStore.NEWCOLORS;
  return (
    <View style={{ gap: 8, marginTop: 8, padding: 12, borderWidth: 1, borderRadius: 10, borderColor: border }}>
      <AppText accessibilityRole="header" style={{ fontSize: 14, fontWeight: '700' }}>
        {title}
      </AppText>
      <GreyRow title={t('address')} value={generateAddress(address)} layout="column" />
      {address.zipCode ? <GreyRow title={t('zipCode')} value={leftToRightText(address.zipCode)} /> : null}
      {address.phone ? <GreyRow title={t('phone')} value={leftToRightText(address.phone)} /> : null}
    </View>
  );
});
