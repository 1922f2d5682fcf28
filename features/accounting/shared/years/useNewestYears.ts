import { useQuery } from '@tanstack/react-query';
import { businessStore } from '@/core/stores/business';
import { loadFinancialYears } from '@/features/accounting/shared/yearRecords';

/**
 * Reads the financial years again when the user comes back to the app: a colleague may have let the business work in
 * another one, where invoices and payments go from then on. Call it inside an observer.
 */
export function useNewestYears(): void {
  const { selectedBusinessId } = businessStore;
  useQuery({
    queryKey: ['financialYears', 'newest', selectedBusinessId],
    enabled: Boolean(selectedBusinessId),
    queryFn: async () => Boolean((await loadFinancialYears(selectedBusinessId))?.success),
    // The business's record has just brought them.
    initialData: true,
    initialDataUpdatedAt: Date.now,
    staleTime: 60_000,
  });
}
