import type { FinancialYear } from '@/core/stores/types';
import { dayOfInstant, withinEdgeDay } from '@/ui/dates/dates';

type Span = Pick<FinancialYear, 'fromDate' | 'toDate'>;

/** The first and the last day of a year, the same ones wherever it was made and is looked at. */
const edgesOf = ({ fromDate, toDate }: Span) => ({
  first: fromDate ? dayOfInstant(withinEdgeDay(fromDate)) : -Infinity,
  last: toDate ? dayOfInstant(withinEdgeDay(toDate)) : Infinity,
});

/** Whether a date lies before the first day of a financial year or after the last one. */
export function isOutsideYear(year: Span, date: number): boolean {
  const day = dayOfInstant(date);
  const { first, last } = edgesOf(year);
  return day < first || day > last;
}

/** Whether two financial years have a day in common. */
export function doYearsOverlap(...years: [Span, Span]): boolean {
  const [one, other] = years.map(edgesOf);
  return one.first <= other.last && other.first <= one.last;
}
