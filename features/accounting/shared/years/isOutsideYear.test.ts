import { doYearsOverlap, isOutsideYear } from './isOutsideYear';

const DAY = 86_400_000;
const yearMadeAt = (zone: string, first: string, last: string) => ({
  fromDate: Date.parse(`${first}T00:00${zone}`),
  toDate: Date.parse(`${last}T00:00${zone}`) + DAY - 1,
});
const noonOf = (day: string) => Date.parse(`${day}T12:00Z`);

test.each(['+03:30', '+04:00', '+09:00', '-05:00'])('a year made at %s follows the one before day by day', (zone) => {
  const before = yearMadeAt('+03:30', '2026-03-21', '2027-03-20');
  const next = yearMadeAt(zone, '2027-03-21', '2028-03-19');
  expect(doYearsOverlap(before, next)).toBe(false);
  expect(doYearsOverlap(before, yearMadeAt(zone, '2027-03-20', '2028-03-19'))).toBe(true);
  const days = ['2027-03-20', '2027-03-21', '2028-03-19', '2028-03-20'];
  expect(days.map((day) => isOutsideYear(next, noonOf(day)))).toEqual([true, false, false, true]);
});
