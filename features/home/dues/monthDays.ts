import { addDays, daysInMonth, formatDate, startOfDay, startOfMonth } from '@/ui/dates/dates';

/** A day as the strip of its month shows it. */
export interface StripDay {
  weekday: string;
  dayNumber: string;
  month: string;
  /** Midnight of the day. */
  day: number;
}

/** Every day of an instant's month, in the calendar and with the names of the language. */
export function daysOfMonth(instant: number, language: string): StripDay[] {
  const start = startOfMonth(instant, language);
  return Array.from({ length: daysInMonth(instant, language) }, (_, index) => {
    const day = startOfDay(addDays(start, index));
    const write = (pattern: string) => formatDate(day, pattern, { language });
    return { weekday: write('dddd'), dayNumber: write('D'), month: write('MMMM'), day };
  });
}
