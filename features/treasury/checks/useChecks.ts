import { filterSortCheckList, getCheckList, type Check } from '@/api/checks';
import { businessStore } from '@/core/stores/business';
import { usePagedList } from '@/ui/lists/usePagedList';
import { buildChecksFilterString, type CheckFilters } from './checkFilters';

const numberOrNone = (total: unknown) => (typeof total === 'number' ? total : undefined);

/** The cheques of a type that the filters leave, page by page. `summary` holds their totals, as far as they are known. */
export function useChecks(type: Check['type'], filters: CheckFilters) {
  const companyId = businessStore.selectedBusinessId;
  const query = buildChecksFilterString(filters);
  return usePagedList({
    queryKey: ['checks', 'list', companyId, { type, query }],
    loadPage: async (page) => {
      const reply = await (query
        ? filterSortCheckList(companyId, page, query, type)
        : getCheckList(companyId, page, type));
      const { totalAmount, accountingIssuedNotesPayableTotal, accountingReceivedNotesTotal } = reply?.itemInfo ?? {};
      return (
        reply && {
          ...reply,
          summary: {
            total: numberOrNone(totalAmount),
            inBooks: numberOrNone(type === 'ISSUED' ? accountingIssuedNotesPayableTotal : accountingReceivedNotesTotal),
          },
        }
      );
    },
    // Always loaded anew, as payments and colleagues may have changed any cheque.
    staleTime: 0,
    gcTime: 0,
  });
}
