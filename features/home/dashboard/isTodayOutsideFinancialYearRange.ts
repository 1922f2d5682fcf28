import type { FinancialYear } from '@/core/stores/types';
import { today } from '@/ui/dates/dates';

/** A year without an end carries a date from here on. */
const ENDLESS = 100_000_000_000_000;

/** Whether a date, today's unless given, lies before or after a financial year. Both ends belong to the year. */
export function isTodayOutsideFinancialYearRange(
  { fromDate, toDate }: Pick<FinancialYear, 'fromDate' | 'toDate'>,
  time = today(),
): boolean {
  return time < (fromDate ?? -Infinity) || ((toDate ?? ENDLESS) < ENDLESS && time > toDate!);
}
