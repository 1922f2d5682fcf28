import { getTrialBalanceSheet } from '@/api/accountingReports';
import { expectSuccess } from '@/core/request/apiRequest';
import { useBookReport } from '@/features/reports/shared/useBookReport';

/** The chart of a year with what stands on each of its nodes. `query` is as for `getTrialBalanceSheet`. */
export function useTrialBalance(companyId: string, fyId: string, query = '') {
  const { data: generalTypes, ...report } = useBookReport(
    ['trialBalance', companyId, fyId, query],
    Boolean(companyId && fyId),
    async () => (await expectSuccess(getTrialBalanceSheet(companyId, fyId, query))).itemInfo?.generalTypes,
  );
  return { ...report, generalTypes, isLoading: report.isFetching && !generalTypes };
}
