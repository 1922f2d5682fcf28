/*
 * Fits one invoice into the shared document card: customer, number, total, dates and voided flag
 * go in as props, and the chips worked out from the same record go in as children. A press hands
 * the whole invoice to the details screen as its route parameter.
 */
import { useNavigation } from '@react-navigation/native';
import type { Invoice } from '@/api/invoices';
import { InvoiceStateChips } from '@/features/documents/InvoiceStateChips';
import { DocumentCard } from '@/features/documents/list/DocumentCard';
import { getInvoiceStateChips } from '@/features/figures/invoiceState';
import type { InvoiceRoutes } from '@/features/invoices/invoiceRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';

/** An invoice in the archive, with all that can be said of how it stands. */
export function InvoiceCard({ invoiceData }: { invoiceData: Invoice }) {
  const navigation = useNavigation<StackNavigation<InvoiceRoutes>>();
  const { invoiceNumber, customerInfo, totalInvoicePrice, createDate, dueDate, deleted } = invoiceData;
  // A total of 0 reaches the card as undefined, just as a missing one does.
  return (
    <DocumentCard
      name={customerInfo?.customerDisplayName}
      number={invoiceNumber}
      isVoided={deleted}
      total={totalInvoicePrice || undefined}
      createDate={createDate}
      dueDate={dueDate}
      onPress={() => navigation.navigate('InvoiceDetailsScreen', { invoiceDetails: invoiceData })}
    >
      <InvoiceStateChips marks={getInvoiceStateChips(invoiceData)} />
    </DocumentCard>
  );
}
