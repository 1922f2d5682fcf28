import type { FinancialYear } from '@/core/stores/types';
import { dayOfInstant, withinEdgeDay } from '@/ui/dates/dates';

/** Whether a date lies before the first day of a financial year or after the last one. */
export function isOutsideYear({ fromDate, toDate }: Pick<FinancialYear, 'fromDate' | 'toDate'>, date: number): boolean {
  const day = dayOfInstant(date);
  return (
    Boolean(fromDate && day < dayOfInstant(withinEdgeDay(fromDate))) ||
    Boolean(toDate && day > dayOfInstant(withinEdgeDay(toDate)))
  );
}
