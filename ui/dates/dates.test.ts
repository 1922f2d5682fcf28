import { buildCalendarArray, gregorian, jalali } from './calendars';
import {
  addDays,
  dayOfInstant,
  displayDate,
  distanceFromNow,
  endOfDay,
  formatDate,
  instantOfDay,
  startOfDay,
  startOfMonth,
  withinEdgeDay,
} from './dates';

declare const setTimeZone: (zone: string) => void;

afterEach(() => setTimeZone('Asia/Tehran'));

test.each([
  [1710880199000, '29 اسفند 1402 23:59', 'Mar 19 2024 23:59'],
  [1710880200000, '01 فروردین 1403 00:00', 'Mar 20 2024 00:00'],
  [1616241600000, '30 اسفند 1399', 'Mar 20 2021'],
  [1616328000000, '01 فروردین 1400', 'Mar 21 2021'],
  [1742472000000, '30 اسفند 1403', 'Mar 20 2025'],
  [1774008000000, '29 اسفند 1404', 'Mar 20 2026'],
  [1695384000000, '31 شهریور 1402', 'Sep 22 2023'],
  [1695470400000, '01 مهر 1402', 'Sep 23 2023'],
  [1629617400000, '31 مرداد 1400 12:00', 'Aug 22 2021 12:00'],
  [-1539432000000, '01 فروردین 1300', 'Mar 21 1921'],
  ['2024-03-19T20:30:00.000Z', '01 فروردین 1403 00:00', 'Mar 20 2024 00:00'],
  ['1710880200000', '01 فروردین 1403', 'Mar 20 2024'],
  [0, '', ''],
  [null, '', ''],
  ['soon', '', ''],
  // The end of a financial year without end lies beyond the Jalali calendar.
  [100000000000000, '', 'Nov 16 5138'],
])('%s is shown as "%s" or "%s" in Tehran', (value, persian, english) => {
  expect(displayDate(value, 'fa', persian.includes(':'))).toBe(persian);
  expect(displayDate(value, 'en', english.includes(':'))).toBe(english);
});

test('patterns take the calendar from the language, or from a "j"', () => {
  const newYear = 1710880200000;
  const format = (pattern: string, language: string, utcOffset?: number) =>
    formatDate(newYear, pattern, { language, utcOffset });
  expect(format('dddd D MMMM YYYY  HH:mm', 'fa')).toBe('چهارشنبه 1 فروردین 1403  00:00');
  expect(format('dddd jD jMMMM jYYYY', 'fa', 210)).toBe('چهارشنبه 1 فروردین 1403');
  expect(format('jYYYY/jMM/jDD', 'en')).toBe('1403/01/01');
  expect(format('YYYY-MM-DDTHH:mm:ss', 'en', 0)).toBe('2024-03-19T20:30:00');
});

test.each([
  [jalali, 1403, 0, 4, 31, 5],
  [jalali, 1405, 0, 0, 31, 5],
  [jalali, 1405, 2, 6, 31, 6],
  [jalali, 1404, 11, 6, 29, 5],
  [jalali, 1403, 11, 4, 30, 5],
  [jalali, 1400, 5, 2, 31, 5],
  [gregorian, 2026, 1, 0, 28, 4],
  [gregorian, 2026, 7, 6, 31, 6],
  [gregorian, 2024, 1, 4, 29, 5],
])('the page of a month (%#) holds each of its days once', (calendar, year, month, column, length, weeks) => {
  const page = buildCalendarArray(calendar, year, month);
  const dates = page.flat().map((day) => calendar.read(day));
  const own = dates.filter((date) => date.month === month);
  expect(page).toHaveLength(weeks);
  expect(dates.findIndex(({ day }) => day === 1)).toBe(column);
  expect(own.map(({ day }) => day)).toEqual(Array.from({ length }, (_, index) => index + 1));
});

test('the months before the first and after the last lie in the neighbouring years', () => {
  for (const calendar of [jalali, gregorian]) {
    expect(calendar.read(calendar.dayOf(1405, -1, 1))).toEqual({ year: 1404, month: 11, day: 1 });
    expect(calendar.read(calendar.dayOf(1405, 12, 1))).toEqual({ year: 1406, month: 0, day: 1 });
  }
});

test('a day that was picked stays the same day on a device elsewhere, and in UTC', () => {
  const newYear = jalali.dayOf(1405, 0, 1);
  const zones = ['Asia/Tehran', 'Europe/Berlin', 'America/Los_Angeles', 'Asia/Tokyo'];
  for (const zone of [...zones, 'Pacific/Kiritimati', 'Pacific/Pago_Pago']) {
    setTimeZone(zone);
    const instant = instantOfDay(newYear);
    expect(dayOfInstant(instant)).toBe(newYear);
    expect(new Date(instant).toISOString()).toMatch(/^2026-03-21/);
    expect(startOfMonth(instant, 'fa')).toBe(new Date(2026, 2, 21).getTime());
    for (const other of zones) {
      setTimeZone(other);
      // In Kiritimati it is tomorrow before noon in UTC, so the instant can't be right in Los Angeles too.
      if (zone !== 'Pacific/Kiritimati' || other !== 'America/Los_Angeles') expect(dayOfInstant(instant)).toBe(newYear);
    }
  }
});

test('the first and the last day of a year are shown as such in another time zone', () => {
  const [from, till] = [startOfDay(Date.UTC(2026, 2, 21)), endOfDay(Date.UTC(2027, 2, 20))];
  for (const zone of ['Asia/Tehran', 'Europe/Berlin', 'America/Los_Angeles']) {
    setTimeZone(zone);
    const shown = [from, till].map((edge) => displayDate(withinEdgeDay(edge), 'en'));
    expect(shown).toEqual(['Mar 21 2026', 'Mar 20 2027']);
  }
});

test('a day is not 24 hours long when the clocks change', () => {
  setTimeZone('America/Los_Angeles');
  const evening = new Date(2026, 9, 31, 23, 30).getTime();
  expect(addDays(evening, 1)).toBe(new Date(2026, 10, 1, 23, 30).getTime());
});

test('the distance from now is told in the largest unit', () => {
  const day = 86_400_000;
  expect(distanceFromNow(Date.now() + 3 * day + 1000, 'en')).toBe('in 3 days');
  expect(distanceFromNow(Date.now() - 3_600_000, 'en')).toBe('1 hour ago');
  expect(distanceFromNow(Date.now() - 400 * day, 'fa')).toBe('1 سال پیش');
});
