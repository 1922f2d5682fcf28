import type { StatementFilter } from '@/api/bankDeposits';
import { convertMillisecondsToBankDate } from '@/ui/dates/bankDates';
import { createArrFromObjDiff } from '@/ui/lists/filters';

export interface StatementFilters {
  description: string;
  /** Empty for lines of both directions. */
  action: '' | 'DEBIT' | 'CREDIT';
  /** Epoch milliseconds: the first instant of the first day, and the last one of the last day. */
  fromDate?: number;
  toDate?: number;
}

export const noFilters: StatementFilters = { description: '', action: '', fromDate: undefined, toDate: undefined };

/** How many filters are in force. */
export const countFilters = (filters: StatementFilters) => createArrFromObjDiff(filters, noFilters).length;

/** The filters in force, as the bank takes them. */
export function toStatementFilter({ description, action, fromDate, toDate }: StatementFilters): StatementFilter {
  return {
    ...(description && { description }),
    ...(action && { action }),
    ...(fromDate && { fromDate: convertMillisecondsToBankDate(fromDate) }),
    ...(toDate && { toDate: convertMillisecondsToBankDate(toDate) }),
  };
}
