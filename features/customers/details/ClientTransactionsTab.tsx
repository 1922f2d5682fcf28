import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import type { CustomerTransactionTotals } from '@/api/customers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { mayDeletePayment } from '@/features/figures/canBePaid';
import { GreyRow } from '@/ui/cards/GreyRow';
import { Panel } from '@/ui/cards/Panel';
import { EmptyList } from '@/ui/lists/EmptyList';
import { RetryRow } from '@/ui/lists/RetryRow';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { CollapsibleFlatList } from '@/ui/tabs/CollapsibleFlatList';
import { Heading } from '@/ui/text/Heading';
import { PaymentCard } from './PaymentCard';
import { useClientPayments } from './useClientPayments';

/** What a customer has paid, one payment after the other, under the sums of all that was sold and bought. */
export const ClientTransactionsTab = observer(function ClientTransactionsTab({ clientId }: { clientId: string }) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { totals, listProps, isDeleting, handleDeleteAttachment } = useClientPayments(clientId);
  return (
    <CollapsibleFlatList
      {...listProps}
      extraData={isDeleting}
      ListHeaderComponent={
        <View style={{ gap: 16, paddingTop: 8 }}>
          {totals.data ? <Totals {...totals.data} /> : null}
          {totals.error && !totals.data ? (
            <RetryRow text={t(totals.error.message)} onRetry={() => void totals.refetch()} />
          ) : null}
          <Heading size={14}>{t('LIST_OF_PAYMENTS_FROM')}</Heading>
        </View>
      }
      renderItem={({ item }) => (
        <PaymentCard
          payment={item}
          isDeleting={isDeleting}
          onOpen={(attachmentUrl) => navigation.navigate('AttachmentViewerScreen', { attachmentUrl })}
          onDelete={mayDeletePayment(item) ? (attachment) => handleDeleteAttachment(item._id, attachment) : undefined}
        />
      )}
      emptyState={<EmptyList title={t('noPayment')} />}
      contentContainerStyle={{ gap: 16, padding: 16 }}
    />
  );
});

const titles = {
  invoicesPriceOfCustomer: 'SUM_OF_ALL_INVOICES_ISSUED',
  invoicesAllCustomerPayments: 'SUM_OF_ALL_PAYMENTS_FROM',
  purchaseInvoicesPriceOfCustomer: 'SUM_OF_ALL_PURCHASE_INVOICES_ISSUED',
  purchaseInvoicesAllCustomerPayments: 'SUM_OF_ALL_PAYMENTS_TO',
} as const;

const Totals = observer(function Totals(totals: CustomerTransactionTotals) {
  const { t } = useTranslation();
  return (
    <Panel style={{ gap: 8 }}>
      {(Object.keys(titles) as (keyof typeof titles)[]).map((field) => {
        const amount: unknown = totals[field];
        if (amount === undefined || amount === null || Number.isNaN(Number(amount))) return null;
        return <GreyRow key={field} title={t(titles[field])} valueType="currency" value={Number(amount)} />;
      })}
    </Panel>
  );
});
