/*
 * Checks that a month's strip has the right length, numbers its days from 1 without a gap or a
 * repeat, and stops where the next month begins.
 */
import { addDays } from '@/ui/dates/dates';
import { daysOfMonth } from './monthDays';

// Months in Date count from 0, so (2024, 1, 29) is 29 February of a leap year.
test.each([
  // The clocks went back within this month.
  ['fa', new Date(2021, 8, 10), 31, 'شهریور'],
  ['fa', new Date(2025, 2, 1), 30, 'اسفند'],
  ['fa', new Date(2026, 2, 1), 29, 'اسفند'],
  ['en', new Date(2024, 1, 29), 29, 'February'],
  ['en', new Date(2026, 11, 31), 31, 'December'],
])('the strip in %s has every day of the month of %p', (lang, date, count, month) => {
  const days = daysOfMonth(date.getTime(), lang);
  expect(days.map(({ dayNumber }) => dayNumber)).toEqual(Array.from({ length: count }, (_, index) => `${index + 1}`));
  expect(new Set(days.map(({ day }) => new Date(day).toDateString())).size).toBe(count);
  expect(new Set(days.map((day) => day.month))).toEqual(new Set([month]));
  // The next day begins another month.
  expect(daysOfMonth(addDays(days[count - 1].day, 1), lang)[0].month).not.toBe(month);
});
