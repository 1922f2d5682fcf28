/*
 * Checks the reading, writing and counting of dates in both calendars, and that a day stays the
 * same day in whichever time zone it is made or read. Tests run in Tehran's zone unless they set
 * another through `setTimeZone`. The helper `everywhere` repeats a piece of code in several zones
 * and demands equal answers, which is how the later tests compare devices around the world.
 */
import { buildCalendarArray, gregorian, jalali } from './calendars';
import {
  addDays,
  dayOfInstant,
  displayDate,
  distanceFromNow,
  endOfDay,
  formatDate,
  startOfDay,
  startOfMonth,
  today,
  withinEdgeDay,
} from './dates';

declare const setTimeZone: (zone: string) => void;

// A zone stays set until it is replaced, and the expected texts of other tests hold for Tehran.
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
  // What stands for no date, such as the end of a financial year without end.
  [33276438527000, '', ''],
  [100000000000000, '', ''],
  [-9e15, '', ''],
])('%s is shown as "%s" or "%s" in Tehran', (value, persian, english) => {
  // The expected text itself decides whether the time is asked for: a colon in it means yes.
  expect(displayDate(value, 'fa', persian.includes(':'))).toBe(persian);
  expect(displayDate(value, 'en', english.includes(':'))).toBe(english);
});

test('patterns take the calendar from the language, or from a "j"', () => {
  // Midnight in Tehran at the start of 20 March 2024, which is still 20:30 on 19 March in UTC.
  const newYear = 1710880200000;
  const format = (pattern: string, language: string, utcOffset?: number) =>
    formatDate(newYear, pattern, { language, utcOffset });
  expect(format('dddd D MMMM YYYY  HH:mm', 'fa')).toBe('چهارشنبه 1 فروردین 1403  00:00');
  // Here 210 minutes are given instead of the device's zone. The weekday has no form with "j" and
  // follows the language.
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
  // For the first row, 1 Farvardin 1403 is a Wednesday, weekday 3, and pages begin with Saturday,
  // 6: (3 - 6 + 7) % 7 = 4 is the column, and (4 + 31) / 7 gives 5 weeks.
  const page = buildCalendarArray(calendar, year, month);
  const dates = page.flat().map((day) => calendar.read(day));
  // The month alone is enough to tell, since a page reaches no further than the neighbouring
  // months.
  const own = dates.filter((date) => date.month === month);
  expect(page).toHaveLength(weeks);
  // The days before the column belong to the end of the previous month, so none of them is a 1.
  expect(dates.findIndex(({ day }) => day === 1)).toBe(column);
  expect(own.map(({ day }) => day)).toEqual(Array.from({ length }, (_, index) => index + 1));
});

test('the months before the first and after the last lie in the neighbouring years', () => {
  for (const calendar of [jalali, gregorian]) {
    // For the Jalali calendar, month -1 becomes 11 and the year moves by (-1 - 11) / 12 = -1.
    expect(calendar.read(calendar.dayOf(1405, -1, 1))).toEqual({ year: 1404, month: 11, day: 1 });
    expect(calendar.read(calendar.dayOf(1405, 12, 1))).toEqual({ year: 1406, month: 0, day: 1 });
  }
});

/**
 * From behind UTC to 14 hours ahead of it, with zones that change their clocks.
 */
const zones = ['Asia/Tehran', 'Europe/Dublin', 'America/New_York', 'Pacific/Auckland', 'Pacific/Kiritimati'];

/** Calls it on devices in these zones, and gives what they say if it is the same everywhere. */
function everywhere<Result>(say: () => Result): Result {
  // The zones are set one after the other, so the last one is still in force when this returns.
  const answers = zones.map((zone) => {
    setTimeZone(zone);
    return say();
  });
  for (const answer of answers) expect(answer).toEqual(answers[0]);
  return answers[0];
}

// New Year in both calendars, the leap day 30 Esfand 1403, and days on which clocks change.
test.each([
  ['2026-12-31', '21:30', 'Dec 31 2026', '10 دی 1405'],
  ['2027-01-01', '00:00', 'Jan 01 2027', '11 دی 1405'],
  ['2025-03-20', '23:59', 'Mar 20 2025', '30 اسفند 1403'],
  ['2026-03-20', '23:59', 'Mar 20 2026', '29 اسفند 1404'],
  ['2026-03-21', '00:10', 'Mar 21 2026', '01 فروردین 1405'],
  ['2026-03-29', '00:30', 'Mar 29 2026', '09 فروردین 1405'],
  ['2026-04-05', '00:30', 'Apr 05 2026', '16 فروردین 1405'],
  ['2026-09-27', '23:30', 'Sep 27 2026', '05 مهر 1405'],
  ['2026-11-01', '23:30', 'Nov 01 2026', '10 آبان 1405'],
])('%s at %s is one day for a form, and for whoever reads it anywhere', (date, time, english, persian) => {
  const clock = jest.spyOn(Date, 'now');
  const day = everywhere(() => {
    // A text without a zone is read as local time, so every device shows the same clock although
    // the instants differ.
    clock.mockReturnValue(new Date(`${date}T${time}`).getTime());
    const picked = today();
    // Filters of this day find it, those of its neighbours don't.
    const [first, last] = [startOfDay(Date.now()), endOfDay(Date.now())];
    expect([dayOfInstant(first), dayOfInstant(last)]).toEqual([dayOfInstant(picked), dayOfInstant(picked)]);
    expect(first <= picked && picked <= last).toBe(true);
    // Yesterday ends one millisecond before today begins: no gap and no overlap.
    expect(endOfDay(addDays(Date.now(), -1))).toBe(first - 1);
    return picked;
  });
  clock.mockRestore();
  expect(new Date(day).toISOString()).toBe(`${date}T12:00:00.000Z`);
  // Noon in UTC is already 02:00 of the next day in Kiritimati, yet the same date must be shown
  // there.
  expect(everywhere(() => [displayDate(day, 'en'), displayDate(day, 'fa')])).toEqual([english, persian]);
  // The upper bound is just met in Kiritimati, where `endOfDay` gives noon in UTC itself.
  everywhere(() => expect(startOfDay(day) <= day && day <= endOfDay(day)).toBe(true));
  everywhere(() => expect(startOfMonth(day, 'fa') <= day).toBe(true));
});

test('the first and the last day of a year are the same wherever it was made and is looked at', () => {
  // Here each device makes the period and reads it back itself.
  everywhere(() => {
    const [from, till] = [startOfDay(Date.UTC(2026, 2, 21, 12)), endOfDay(Date.UTC(2027, 2, 20, 12))];
    return [from, till].map((edge) => displayDate(withinEdgeDay(edge), 'en'));
  });
  // Made in Kiritimati, the zone left over from above. The first edge is 20 March 12:00:00.001 in
  // UTC; adding 13:45 leads into 21 March, the day meant.
  const [from, till] = [startOfDay(Date.UTC(2026, 2, 21, 12)), endOfDay(Date.UTC(2027, 2, 20, 12))];
  const shown = everywhere(() => [from, till].map((edge) => displayDate(withinEdgeDay(edge), 'en')));
  expect(shown).toEqual(['Mar 21 2026', 'Mar 20 2027']);
});

test('a day is not 24 hours long when the clocks change', () => {
  setTimeZone('America/Los_Angeles');
  // Months count from 0, so this is 31 October. The clocks go back that night, and the same time
  // next evening is 25 hours away.
  const evening = new Date(2026, 9, 31, 23, 30).getTime();
  expect(addDays(evening, 1)).toBe(new Date(2026, 10, 1, 23, 30).getTime());
});

test('the distance from now is told in the largest unit', () => {
  const day = 86_400_000;
  expect(distanceFromNow(Date.now() + 3 * day + 1000, 'en')).toBe('in 3 days');
  expect(distanceFromNow(Date.now() - 3_600_000, 'en')).toBe('1 hour ago');
  // 400 / 365 is about 1.1 and is rounded to 1.
  expect(distanceFromNow(Date.now() - 400 * day, 'fa')).toBe('1 سال پیش');
});
