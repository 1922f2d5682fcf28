import { useInfiniteQuery } from '@tanstack/react-query';
import {
  getCustomerActivityLog,
  getEstimateActivityLog,
  getExpenseActivityLog,
  getIncomeActivityLog,
  getInvoiceActivityLog,
  getItemActivityLog,
  type ActivityLog,
} from '@/api/company';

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

interface ActivityLogPage {
  items: ActivityLog[];
  totalCount: number;
  totalPages: number;
  currentPage: number;
  hasNextPage: boolean;
}

class PageError extends Error {
  constructor(
    message: string,
    readonly status: number | undefined,
    /** False when there was no readable reply. */
    readonly isAnswered: boolean,
  ) {
    super(message);
  }
}

const saysNotFound = (message: string) => /404|not found/i.test(message);

async function fetchPage(companyId: string, kind: ActivityType, page: number): Promise<ActivityLogPage> {
  const reply = await operations[kind](companyId, page);
  if (!reply) throw new PageError(`No ${kind} activity`, 404, false);
  if (!reply.success) {
    const message = reply.message || reply.error || `No ${kind} activity`;
    const status = reply.status ?? reply.statusCode ?? (saysNotFound(message) ? 404 : undefined);
    throw new PageError(message, status, true);
  }
  const { items = [], totalCount = 0, totalPages = 0 } = reply;
  return { items, totalCount, totalPages, currentPage: page, hasNextPage: page < totalPages - 1 };
}

/** What happened to the records of one kind, newest first. `onError` hears of a log that the server doesn't have. */
export function useActivityLogs(companyId: string, kind: ActivityType, onError: () => void) {
  const { data, ...query } = useInfiniteQuery({
    queryKey: ['activityLogs', companyId, kind],
    enabled: Boolean(companyId),
    queryFn: ({ pageParam }) => fetchPage(companyId, kind, pageParam),
    initialPageParam: 0,
    getNextPageParam: ({ hasNextPage, currentPage }) => (hasNextPage ? currentPage + 1 : undefined),
    staleTime: 30_000,
    gcTime: 120_000,
    retry: (failures, error) =>
      failures < 3 && !(error instanceof PageError && error.status === 404) && !saysNotFound(error.message),
    meta: {
      onError: (error: unknown) => {
        if (error instanceof PageError && error.status === 404 && error.isAnswered) onError();
      },
    },
  });
  return {
    ...query,
    logs: data?.pages.flatMap(({ items }) => items) ?? [],
    totalCount: data?.pages[0]?.totalCount ?? 0,
  };
}
