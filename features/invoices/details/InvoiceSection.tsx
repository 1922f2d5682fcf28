import type { Payment } from '@/api/payments';
import { View } from 'react-native';
import { t } from '@/core/translations/LanguageProvider';
import { InvoiceDetailCustomer } from '@/features/documents/details/InvoiceDetailCustomer';
import { InvoiceDetailDeliveries } from '@/features/documents/details/InvoiceDetailDeliveries';
import { InvoiceDetailItems } from '@/features/documents/details/InvoiceDetailItems';
import { InvoiceDetailNotes } from '@/features/documents/details/InvoiceDetailNotes';
import { InvoiceDetailPaymentMethods } from '@/features/documents/details/InvoiceDetailPaymentMethods';
import { InvoiceDetailPayments } from '@/features/documents/details/InvoiceDetailPayments';
import { InvoiceDetailReturns } from '@/features/documents/details/InvoiceDetailReturns';
import { canBePaid, canBeRefunded } from '@/features/figures/canBePaid';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import type { PageOfInvoice } from './useInvoiceDetails';

export const invoiceTabs = [
  'CUSTOMER',
  'ITEMS',
  'INFORMATION',
  'PAYMENTS',
  'DELIVERIES',
  'RETURNS',
  'PAYMENT_METHODS',
] as const;

export type InvoiceTab = (typeof invoiceTabs)[number];

interface InvoiceSectionProps {
  tab: InvoiceTab;
  page: PageOfInvoice;
  handleDeletePayment: (payment: Payment) => void;
  navigation: AppNavigation;
}

/** What a tab of the invoice's page shows. */
export function InvoiceSection({ tab, page, ...payments }: InvoiceSectionProps) {
  const { invoice, returnedInvoices, isLoading, reload } = page;
  switch (tab) {
    case 'CUSTOMER':
      return <InvoiceDetailCustomer customerInfo={invoice.customerInfo} />;
    case 'ITEMS':
      return <InvoiceDetailItems items={invoice.items} />;
    case 'INFORMATION':
      return <InvoiceDetailNotes invoiceData={invoice} />;
    case 'PAYMENTS':
      return <Payments page={page} {...payments} />;
    case 'DELIVERIES':
      return <InvoiceDetailDeliveries deliveryNotes={invoice.deliveryNotes} />;
    case 'RETURNS':
      return <InvoiceDetailReturns returnedInvoices={returnedInvoices} isLoading={isLoading} onRetry={reload} />;
    case 'PAYMENT_METHODS':
      return <InvoiceDetailPaymentMethods gatewayIds={invoice.gatewayIds} />;
  }
}

function Payments({
  page: { invoice, paymentRecords, isLoading, failure, reload },
  handleDeletePayment,
  navigation,
}: Omit<InvoiceSectionProps, 'tab'>) {
  return (
    <View style={{ gap: 16 }}>
      <InvoiceDetailPayments
        paymentRecords={paymentRecords}
        isLoading={isLoading}
        failure={failure}
        fetchPayments={reload}
        handleDeletePayment={handleDeletePayment}
        navigation={navigation}
      />
      {canBePaid(invoice) ? (
        <PrimaryButton
          title={t('ADD_MANUAL_PAYMENT')}
          onPress={() =>
            navigation.navigate('PaymentStack', { screen: 'AddPaymentScreen', params: { invoiceData: invoice } })
          }
        />
      ) : null}
      {canBeRefunded(invoice) ? (
        <PrimaryButton
          title={t('RECORD_REFUND')}
          onPress={() =>
            navigation.navigate('PaymentStack', { screen: 'AddRefundScreen', params: { invoiceData: invoice } })
          }
        />
      ) : null}
    </View>
  );
}
