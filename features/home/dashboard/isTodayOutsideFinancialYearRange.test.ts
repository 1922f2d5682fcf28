/*
 * Runs a table of year bounds and moments through the range check: both bounds count as inside,
 * and a year without bounds holds the moment.
 */
import { isTodayOutsideFinancialYearRange } from './isTodayOutsideFinancialYearRange';

test.each([
  [100, 200, 99, true],
  [100, 200, 100, false],
  [100, 200, 200, false],
  [100, 200, 201, true],
  [100, 100_000_000_000_000, 99, true],
  [100, 100_000_000_000_000, 200_000_000_000_000, false],
  [null, null, 100, false],
])('a year from %p to %p does not hold %p: %p', (fromDate, toDate, time, isOutside) => {
  expect(isTodayOutsideFinancialYearRange({ fromDate, toDate }, time)).toBe(isOutside);
});
