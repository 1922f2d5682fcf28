import { useLatestCallback } from '@/core/useLatestCallback';
import type { InvoiceSort } from '@/features/documents/invoiceQueries';
import { useListFilters } from '@/ui/lists/useListFilters';

/** What the chips above a list choose between. */
export type ChipFilter = 'state' | 'deliveryStatus';

/**
 * Which documents of a kind the user wants to see, and in which order. A search becomes the filter `searchField`, a chip
 * the filter `chipField`.
 */
export function useDocumentFilters<Filters extends { state: string }>(
  defaults: Filters,
  searchField: keyof Filters & string,
  chipField: ChipFilter = 'state',
) {
  const list = useListFilters<Filters, InvoiceSort>(defaults, searchField, 'NEWEST');
  const { filters, reload } = list;
  const chosenState = (filters as Partial<Record<ChipFilter, string>>)[chipField] ?? '';
  /** All other filters fall with it. */
  const handleStateSelect = useLatestCallback((code: string) =>
    reload({ ...defaults, [chipField]: code === 'ALL' ? '' : code }),
  );
  return {
    ...list,
    handleStateSelect,
    handlePullToRefresh: useLatestCallback((fullReset = false) => handleStateSelect(fullReset ? '' : chosenState)),
  };
}

export type DocumentListState<Filters extends { state: string }> = ReturnType<typeof useDocumentFilters<Filters>>;
