import { calendarOf, DAY_MS, gregorian, jalali, weekdayOf } from './calendars';

/** Epoch milliseconds, also as text, or a date text such as ISO 8601. Nothing and 0 mean that there is no date. */
export type DateValue = number | string | null | undefined;

interface DateFormat {
  /** "fa" writes Jalali dates with Persian names, any other language Gregorian ones with English names. */
  language: string;
  /** Minutes from UTC, such as 210 for Tehran; the device's own time zone without it. */
  utcOffset?: number;
}

/** For a missing date the server may write one from here on, in the year 3024. */
const FIRST_UNREAL_DATE = 33_276_438_527_000;

/** The instant of a date value; null for no date and for what is none. */
export function readDate(value: DateValue): number | null {
  const isNumeric = typeof value === 'number' || /^-?\d{5,}$/.test(value ?? '');
  const instant = isNumeric ? Number(value) : Date.parse(value as string);
  return instant && Math.abs(instant) < FIRST_UNREAL_DATE ? instant : null;
}

/** A date whose UTC fields hold what a clock at that place shows. */
function readClock(instant: number, utcOffset?: number): Date {
  if (utcOffset !== undefined) return new Date(instant + utcOffset * 60_000);
  const date = new Date(instant);
  return new Date(
    Date.UTC(
      date.getFullYear(),
      date.getMonth(),
      date.getDate(),
      date.getHours(),
      date.getMinutes(),
      date.getSeconds(),
    ),
  );
}

/**
 * Writes a date with a pattern of these parts: YYYY, MMMM (full month name), MMM, MM, M, DD, D, dddd (weekday), HH,
 * mm, ss. A "j" before a part of the date takes it from the Jalali calendar in every language. Empty without a date.
 */
export function formatDate(value: DateValue, pattern: string, { language, utcOffset }: DateFormat): string {
  const instant = readDate(value);
  if (instant === null) return '';
  const clock = readClock(instant, utcOffset);
  const isDateAlone = utcOffset === undefined && !/HH|mm|ss/.test(pattern);
  const dayNumber = isDateAlone ? dayOfInstant(instant) : Math.floor(clock.getTime() / DAY_MS);
  const two = (number: number) => String(number).padStart(2, '0');
  const write = (part: string): string => {
    const calendar = part.startsWith('j') ? jalali : calendarOf(language);
    switch (part) {
      case 'HH':
        return two(clock.getUTCHours());
      case 'mm':
        return two(clock.getUTCMinutes());
      case 'ss':
        return two(clock.getUTCSeconds());
      case 'dddd':
        return calendar.weekdayNames[weekdayOf(dayNumber)];
    }
    const { year, month, day } = calendar.read(dayNumber);
    switch (part.replace('j', '')) {
      case 'YYYY':
        return String(year).padStart(4, '0');
      case 'MMMM':
        return calendar.monthNames[month];
      case 'MMM':
        return calendar.shortMonthNames[month];
      case 'MM':
        return two(month + 1);
      case 'M':
        return String(month + 1);
      case 'DD':
        return two(day);
      default:
        return String(day);
    }
  };
  try {
    return pattern.replaceAll(/j?(?:YYYY|M{1,4}|D{1,2})|dddd|HH|mm|ss/g, write);
  } catch {
    // The Jalali calendar has no dates before the year 560.
    return '';
  }
}

/** A date as the interface shows it everywhere. */
export function displayDate(value: DateValue, language: string, showTime = false): string {
  const pattern = language === 'fa' ? 'DD MMM YYYY' : 'MMM DD YYYY';
  return formatDate(value, showTime ? `${pattern} HH:mm` : pattern, { language });
}

/** Whether an instant is noon in UTC, and so stands for a whole day. */
const isWholeDay = (instant: number) => Math.abs(instant % DAY_MS) === DAY_MS / 2;

/** The day that an instant stands for, else on which it falls on the device's clock, counted from 1 January 1970. */
export function dayOfInstant(instant: number): number {
  if (isWholeDay(instant)) return Math.floor(instant / DAY_MS);
  const date = new Date(instant);
  return gregorian.dayOf(date.getFullYear(), date.getMonth(), date.getDate());
}

function midnightOf(day: number): number {
  const { year, month, day: dayOfMonth } = gregorian.read(day);
  return new Date(year, month, dayOfMonth).getTime();
}

/**
 * The instant that stands for a whole day: noon in UTC. A device that has travelled, a colleague's in another country and
 * a server that counts in UTC all read the same date from it.
 */
export const instantOfDay = (day: number): number => (day + 0.5) * DAY_MS;

/** The day on which an instant falls here, as a form holds and sends it: the same date everywhere. */
export const wholeDay = (instant: number): number => instantOfDay(dayOfInstant(instant));

/** The date with which a form begins. `Date.now()` would be another day's for whoever reads it in another time zone. */
export const today = (): number => wholeDay(Date.now());

/**
 * The first instant of a day on the device's clock. Where that is 12 hours ahead of UTC or more, the instant that stands for
 * the day before comes after midnight, and the day begins after it: so filters find each date in its own day.
 */
const startOf = (day: number) => Math.max(midnightOf(day), instantOfDay(day - 1) + 1);

/** The first instant, on the device's clock, of an instant's day. */
export function startOfDay(instant: number): number {
  return startOf(dayOfInstant(instant));
}

/** The last millisecond, on the device's clock, of an instant's day. */
export function endOfDay(instant: number): number {
  return startOf(dayOfInstant(instant) + 1) - 1;
}

/** Clocks around the world differ by whole quarters of an hour. */
const QUARTER_MS = 900_000;

/** No midnight comes earlier before that in UTC. */
const FARTHEST_EAST_MS = 13.75 * 3_600_000;

/** The day that begins at an instant which is midnight somewhere, up to 10 hours behind UTC. */
const dayBegunAt = (midnight: number) => Math.floor((midnight + FARTHEST_EAST_MS) / DAY_MS);

/**
 * The first or the last day of a period, by its first or last instant on whichever device the period was made. Any other
 * instant stays as it is.
 */
export function withinEdgeDay(edge: number): number {
  const rest = edge % QUARTER_MS;
  if (isWholeDay(edge)) return edge;
  if (rest === QUARTER_MS - 1) return instantOfDay(dayBegunAt(edge + 1) - 1);
  return rest <= 1 ? instantOfDay(dayBegunAt(edge)) : edge;
}

/** The same time of day so many days later. A day has 23 or 25 hours when the clocks change. */
export function addDays(instant: number, days: number): number {
  const date = new Date(instant);
  return date.setDate(date.getDate() + days);
}

/** The first instant of an instant's month, in the calendar of the language. */
export function startOfMonth(instant: number, language: string): number {
  const day = dayOfInstant(instant);
  return startOf(day - calendarOf(language).read(day).day + 1);
}

/** The number of days in an instant's month, in the calendar of the language. */
export function daysInMonth(instant: number, language: string): number {
  const calendar = calendarOf(language);
  const { year, month } = calendar.read(dayOfInstant(instant));
  return calendar.monthLength(year, month);
}

const UNITS = [
  { ms: 365 * DAY_MS, en: 'year', fa: 'سال' },
  { ms: 30 * DAY_MS, en: 'month', fa: 'ماه' },
  { ms: DAY_MS, en: 'day', fa: 'روز' },
  { ms: 3_600_000, en: 'hour', fa: 'ساعت' },
  { ms: 60_000, en: 'minute', fa: 'دقیقه' },
];

/** How far an instant lies from now, in its largest unit: "in 3 days", "2 hours ago", "3 روز دیگر". */
export function distanceFromNow(instant: number, language: string): string {
  const distance = instant - Date.now();
  const unit = UNITS.find(({ ms }) => Math.abs(distance) >= ms) ?? UNITS[UNITS.length - 1];
  const count = Math.max(Math.round(Math.abs(distance) / unit.ms), 1);
  if (language === 'fa') return `${count} ${unit.fa} ${distance > 0 ? 'دیگر' : 'پیش'}`;
  const words = `${count} ${unit.en}${count === 1 ? '' : 's'}`;
  return distance > 0 ? `in ${words}` : `${words} ago`;
}
