import { useState } from 'react';
import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Customer, CustomerAddress } from '@/api/customers';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { hasNonEmptyProperty } from '@/ui/lists/filters';
import { RetryRow } from '@/ui/lists/RetryRow';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { Loading } from '@/ui/waiting/Loading';
import { clientQuery } from './clientQueries';

interface CustomerDetailsModalProps {
  /** What the caller knows of the customer, shown until more is known. */
  selectedCustomer: Partial<Customer> & { customerId: string };
  showCustomerDetails: boolean;
  setShowCustomerDetails: (isShown: boolean) => void;
  /** Loads the whole record. */
  shouldLoadDetails?: boolean;
  onClose?: () => void;
}

const names = ['displayName', 'companyName', 'email', 'firstName', 'lastName', 'mobile', 'phone'] as const;
const addressParts = ['street1', 'street2', 'city', 'state', 'zipCode', 'countryRegion', 'phone'] as const;
/** Run from left to right in every language. */
const leftToRight = new Set<string>(['email', 'mobile', 'phone', 'zipCode']);

/** The customer behind a name: how to reach them, and their addresses. */
export const CustomerDetailsModal = observer(function CustomerDetailsModal({
  selectedCustomer,
  showCustomerDetails,
  setShowCustomerDetails,
  shouldLoadDetails = false,
  onClose,
}: CustomerDetailsModalProps) {
  const { t } = useTranslation();
  const [{ customerId, ...snapshot }] = useState(selectedCustomer);
  const companyId = businessStore.selectedBusinessId;
  const details = useQuery({
    ...clientQuery(companyId, customerId),
    enabled: shouldLoadDetails,
    staleTime: 0,
    gcTime: 0,
  });
  const customer: Partial<Customer> = details.data ?? snapshot;

  const close = () => {
    setShowCustomerDetails(false);
    onClose?.();
  };
  return (
    <BottomSheetModal
      hasCloseBtn
      modalHeight="10%"
      label={t('CUSTOMER_INFORMATION')}
      isModalVisible={showCustomerDetails}
      onModalClose={close}
      style={{ padding: 24 }}
    >
      <Heading style={{ marginEnd: 40 }}>{t('CUSTOMER_INFORMATION')}</Heading>
      {details.isLoading ? (
        <Loading height={120} />
      ) : (
        <View style={{ gap: 12, paddingVertical: 16 }}>
          <Rows fields={names} record={{ ...customer, displayName: customer.customerDisplayName }} />
          <Address title={t('billingAddress')} address={customer.billingAddress} />
          <Address title={t('shippingAddress')} address={customer.shippingAddress} />
          {details.error ? <RetryRow text={t(details.error.message)} onRetry={() => void details.refetch()} /> : null}
        </View>
      )}
    </BottomSheetModal>
  );
});

const Address = observer(function Address({ title, address }: { title: string; address?: CustomerAddress }) {
  if (!hasNonEmptyProperty(address)) return null;
  return (
    <>
      <Heading size={14} style={{ marginTop: 8, color: preferencesStore.NEWCOLORS.minor }}>
        {title}
      </Heading>
      <Rows fields={addressParts} record={{ ...address }} />
    </>
  );
});

/** The fields that hold something, each behind its name. */
function Rows<Field extends string>({
  fields,
  record,
}: {
  fields: readonly Field[];
  record: { [Name in Field]?: string };
}) {
  const { t } = useTranslation();
  return fields.map((field) => {
    const value = record[field];
    if (!value) return null;
    return (
      <View key={field} style={{ flexDirection: 'row' }}>
        <AppText style={{ width: 120 }}>{`${t(field as string)}:`}</AppText>
        <AppText style={{ flex: 1, fontWeight: '500' }}>
          {leftToRight.has(field) ? leftToRightText(value) : value}
        </AppText>
      </View>
    );
  });
}
