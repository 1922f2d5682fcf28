import {
  getCustomerActivityLog,
  getEstimateActivityLog,
  getExpenseActivityLog,
  getIncomeActivityLog,
  getInvoiceActivityLog,
  getItemActivityLog,
  type ActivityLog,
} from '@/api/company';
import { usePagedList } from '@/ui/lists/usePagedList';

/** The operation that lists what happened to the records of each kind. */
const operations = {
  INVOICE: getInvoiceActivityLog,
  ESTIMATE: getEstimateActivityLog,
  ITEM: getItemActivityLog,
  CUSTOMER: getCustomerActivityLog,
  EXPENSE: getExpenseActivityLog,
  INCOME: getIncomeActivityLog,
};

export type ActivityType = keyof typeof operations;

export const ACTIVITY_TYPES = Object.keys(operations) as ActivityType[];

/** What happened to the records of one kind, newest first. `onError` hears of a log that the server doesn't have. */
export function useActivityLogs(companyId: string, kind: ActivityType, onError: () => void) {
  return usePagedList<ActivityLog>({
    queryKey: ['activityLogs', 'list', companyId, { kind }],
    loadPage: (page) => operations[kind](companyId, page),
    onError,
    retries: 3,
    staleTime: 30_000,
    gcTime: 120_000,
  });
}
