import { useNavigation } from '@react-navigation/native';
import type { PurchaseInvoice } from '@/api/purchaseInvoices';
import { InvoiceStateChips } from '@/features/documents/InvoiceStateChips';
import { DocumentCard } from '@/features/documents/list/DocumentCard';
import { getPaymentMarks } from '@/features/figures/invoiceState';
import type { PurchaseRoutes } from '@/features/purchases/purchaseRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';

export function PurchaseCard({ purchase, isArchived }: { purchase: PurchaseInvoice; isArchived: boolean }) {
  const navigation = useNavigation<StackNavigation<PurchaseRoutes>>();
  const { customerInfo, invoiceNumber, totalInvoicePrice, createDate, dueDate, reviewRequired } = purchase;
  return (
    <DocumentCard
      icon={isArchived ? 'invoice' : 'purchase-invoice'}
      name={customerInfo?.customerDisplayName}
      number={invoiceNumber}
      needsReview={reviewRequired}
      total={totalInvoicePrice}
      isExpense
      createDate={createDate}
      dueDate={dueDate}
      onPress={() => navigation.navigate('PurchaseInvoiceDetailsScreen', { invoiceDetails: purchase })}
    >
      <InvoiceStateChips marks={getPaymentMarks(purchase)} />
    </DocumentCard>
  );
}
