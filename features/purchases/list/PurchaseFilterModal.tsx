import { InvoiceFilterModal } from '@/features/documents/InvoiceFilterModal';
import type { InvoiceFilters } from '@/features/documents/invoiceFilters';
import type { DocumentFilterProps } from '@/features/documents/list/DocumentToolbar';

export const PurchaseFilterModal = (props: DocumentFilterProps<InvoiceFilters>) => (
  <InvoiceFilterModal {...props} isPurchaseInvoice />
);
