import type { EventDetail } from '@/api/gateway';
import { startOfDay, readDate } from '@/ui/dates/dates';

export const newEvent: EventDetail = { type: '', startDate: null, endDate: null, startTime: '', endTime: '' };

/**
 * Why a change of an event's days is refused. Compares whole days, which may be equal; with `byInstant` the exact
 * times.
 */
export function eventDateProblem(event: EventDetail, change: Partial<EventDetail>, byInstant = false) {
  const { startDate, endDate } = { ...event, ...change };
  const [start, end] = [startDate, endDate].map(readDate);
  if (start === null || end === null || !(byInstant ? start > end : startOfDay(start) > startOfDay(end))) {
    return undefined;
  }
  return change.startDate === undefined
    ? 'END_DATE_CANNOT_BE_BEFORE_START_DATE'
    : 'START_DATE_CANNOT_BE_AFTER_END_DATE';
}
