import { InvoiceFilterModal } from '@/features/invoices/shared/InvoiceFilterModal';
import type { InvoiceFilters } from '@/features/invoices/shared/invoiceFilters';
import type { DocumentFilterProps } from '@/features/invoices/shared/list/DocumentToolbar';

export const PurchaseFilterModal = (props: DocumentFilterProps<InvoiceFilters>) => (
  <InvoiceFilterModal {...props} isPurchaseInvoice />
);
