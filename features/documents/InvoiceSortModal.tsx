import { PRICE_ORDERS } from '@/ui/lists/sortOrders';
import { SortSheet, type SortSheetProps } from '@/ui/lists/SortSheet';
import type { InvoiceSort } from './invoiceQueries';

/** Orders invoices by age or by total. */
export function InvoiceSortModal(props: Omit<SortSheetProps<InvoiceSort>, 'orders'>) {
  return <SortSheet orders={PRICE_ORDERS} {...props} />;
}
