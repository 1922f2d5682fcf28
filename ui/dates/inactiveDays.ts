import { dayOfInstant } from './dates';

export interface InactiveDays {
  /** Instants whose days cannot be picked. While there are any, `notActiveBefore` does not count. */
  notActiveDays?: number[];
  notActiveBefore?: number | null;
}

/** Tells of an instant whether it cannot be picked. */
export function inactiveTest({ notActiveDays = [], notActiveBefore }: InactiveDays): (instant: number) => boolean {
  const days = new Set(notActiveDays.map(dayOfInstant));
  if (days.size > 0) return (instant) => days.has(dayOfInstant(instant));
  return (instant) => Boolean(notActiveBefore) && instant < notActiveBefore!;
}
