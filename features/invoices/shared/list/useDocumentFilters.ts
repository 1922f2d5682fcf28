import { useLatestCallback } from '@/core/useLatestCallback';
import type { InvoiceSort } from '@/features/invoices/shared/invoiceQueries';
import { useListFilters } from '@/ui/lists/useListFilters';

/** Which documents of a kind the user wants to see, and in which order. A search becomes the filter `searchField`. */
export function useDocumentFilters<Filters extends { state: string }>(
  defaults: Filters,
  searchField: keyof Filters & string,
) {
  const list = useListFilters<Filters, InvoiceSort>(defaults, searchField, 'NEWEST');
  const { filters, reload } = list;
  /** All other filters fall with it. */
  const handleStateSelect = useLatestCallback((code: string) =>
    reload({ ...defaults, state: code === 'ALL' ? '' : code }),
  );
  return {
    ...list,
    handleStateSelect,
    handlePullToRefresh: useLatestCallback((fullReset = false) => handleStateSelect(fullReset ? '' : filters.state)),
  };
}

export type DocumentListState<Filters extends { state: string }> = ReturnType<typeof useDocumentFilters<Filters>>;
