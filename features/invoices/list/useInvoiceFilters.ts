/*
 * Adds invoice states to the general list filters, which hold the filters and do the reloading.
 * Choosing a state and pulling to refresh both end in the same reload from the defaults.
 */
import { useLatestCallback } from '@/core/useLatestCallback';
import { DEFAULT_INVOICE_FILTERS, type InvoiceFilters } from '@/features/invoices/shared/invoiceFilters';
import type { InvoiceSort } from '@/features/invoices/shared/invoiceQueries';
import { useListFilters } from '@/ui/lists/useListFilters';

/** Which invoices the user wants to see, and in which order. */
export function useInvoiceFilters() {
  const list = useListFilters<InvoiceFilters, InvoiceSort>(DEFAULT_INVOICE_FILTERS, 'search', 'NEWEST');
  const { filters, reload } = list;
  /** All other filters fall with it. */
  const handleStateSelect = useLatestCallback((code: string) =>
    reload({ ...DEFAULT_INVOICE_FILTERS, state: code === 'ALL' ? '' : code }),
  );
  // With state PAID and a search set, a pull reloads with PAID alone; a full reset drops the state
  // too.
  return {
    ...list,
    handleStateSelect,
    handlePullToRefresh: useLatestCallback((fullReset = false) => handleStateSelect(fullReset ? '' : filters.state)),
  };
}

export type InvoiceListState = ReturnType<typeof useInvoiceFilters>;
