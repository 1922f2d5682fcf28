import { queryOptions, useQuery } from '@tanstack/react-query';
import { businessStore } from '@/core/stores/business';
import { loadFinancialYears } from '@/features/accounting/shared/yearRecords';

/** Reads the years of a business anew, and takes them over. */
export const newestYearsQuery = (companyId: string) =>
  queryOptions({
    queryKey: ['financialYears', 'newest', companyId],
    queryFn: async () => Boolean((await loadFinancialYears(companyId))?.success),
  });

/**
 * Reads the financial years again when the user comes back to the app: a colleague may have let the business work in
 * another one, where invoices and payments go from then on. Call it inside an observer.
 */
export function useNewestYears(): void {
  const { selectedBusinessId } = businessStore;
  useQuery({
    ...newestYearsQuery(selectedBusinessId),
    enabled: Boolean(selectedBusinessId),
    // The business's record has just brought them.
    initialData: true,
    initialDataUpdatedAt: Date.now,
    staleTime: 60_000,
  });
}
