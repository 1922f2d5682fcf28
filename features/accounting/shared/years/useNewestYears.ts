import { queryOptions, useQuery } from '@tanstack/react-query';
import { businessStore } from '@/core/stores/business';
import { loadFinancialYears, usualFinancialYear } from '@/features/accounting/shared/yearRecords';
import { isOutsideYear } from './isOutsideYear';

/** Reads the years of a business anew, and takes them over. */
export const newestYearsQuery = (companyId: string) =>
  queryOptions({
    queryKey: ['financialYears', 'newest', companyId],
    queryFn: async () => Boolean((await loadFinancialYears(companyId))?.success),
  });

const SOON_MS = 300_000;

/**
 * Reads the financial years again when the user comes back to the app: a colleague may have changed the year in which
 * the business works, and with it where invoices and payments go. Once that year is over, a change is likely, so a
 * phone that stays open, as at a till, asks again by itself. Call it inside an observer.
 */
export function useNewestYears(): void {
  const { selectedBusinessId } = businessStore;
  useQuery({
    ...newestYearsQuery(selectedBusinessId),
    enabled: Boolean(selectedBusinessId),
    // The years have just come with the business's record.
    initialData: true,
    initialDataUpdatedAt: Date.now,
    staleTime: 60_000,
    refetchInterval: () => {
      const year = usualFinancialYear();
      return year && isOutsideYear(year, Date.now()) ? SOON_MS : false;
    },
  });
}
