import { dayOfInstant } from './dates';

export interface InactiveDays {
  /** Instants whose days can't be picked. If there are any, `notActiveBefore` is ignored. */
  notActiveDays?: number[];
  /** An instant of the first day that can be picked. */
  notActiveBefore?: number | null;
}

/** Tells of an instant whether it cannot be picked. */
export function inactiveTest({ notActiveDays = [], notActiveBefore }: InactiveDays): (instant: number) => boolean {
  const days = new Set(notActiveDays.map(dayOfInstant));
  if (days.size > 0) return (instant) => days.has(dayOfInstant(instant));
  return (instant) => Boolean(notActiveBefore) && dayOfInstant(instant) < dayOfInstant(notActiveBefore!);
}
