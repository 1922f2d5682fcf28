import { d2j, j2d, jalaaliMonthLength } from 'jalaali-js';

/** Days are counted from 1 January 1970, without hours or time zones. */
type DayNumber = number;

/** Months count from 0, days from 1. */
interface CalendarDate {
  year: number;
  month: number;
  day: number;
}

export interface CalendarSystem {
  monthNames: string[];
  shortMonthNames: string[];
  /** Sunday first, as `Date` counts them. */
  weekdayNames: string[];
  /** The weekday in the first column of a month's page. */
  firstWeekday: number;
  weekHeader: string[];
  /** The weekday on which nobody works. */
  restDay: number;
  read: (day: DayNumber) => CalendarDate;
  /** The day of a date. A month past the year's end lies in the next year. */
  dayOf: (year: number, month: number, day: number) => DayNumber;
  monthLength: (year: number, month: number) => number;
}

export const DAY_MS = 86_400_000;
const JULIAN_DAY_OF_1970 = 2_440_588;

const dayOfGregorian = (year: number, month: number, day: number) => Date.UTC(year, month, day) / DAY_MS;
const englishMonths = 'January February March April May June July August September October November December'.split(
  ' ',
);

export const gregorian: CalendarSystem = {
  monthNames: englishMonths,
  shortMonthNames: englishMonths.map((name) => name.slice(0, 3)),
  weekdayNames: 'Sunday Monday Tuesday Wednesday Thursday Friday Saturday'.split(' '),
  firstWeekday: 0,
  weekHeader: ['S', 'M', 'T', 'W', 'T', 'F', 'S'],
  restDay: 0,
  read(day) {
    const date = new Date(day * DAY_MS);
    return { year: date.getUTCFullYear(), month: date.getUTCMonth(), day: date.getUTCDate() };
  },
  dayOf: dayOfGregorian,
  monthLength: (year, month) => dayOfGregorian(year, month + 1, 1) - dayOfGregorian(year, month, 1),
};

const persianMonths = 'فروردین اردیبهشت خرداد تیر مرداد شهریور مهر آبان آذر دی بهمن اسفند'.split(' ');

export const jalali: CalendarSystem = {
  monthNames: persianMonths,
  shortMonthNames: persianMonths,
  weekdayNames: 'یکشنبه دوشنبه سه‌شنبه چهارشنبه پنجشنبه جمعه شنبه'.split(' '),
  firstWeekday: 6,
  weekHeader: ['ش', '۱ش', '۲ش', '۳ش', '۴ش', '۵ش', 'ج'],
  restDay: 5,
  read(day) {
    const { jy, jm, jd } = d2j(day + JULIAN_DAY_OF_1970);
    return { year: jy, month: jm - 1, day: jd };
  },
  dayOf(year, month, day) {
    const ownMonth = ((month % 12) + 12) % 12;
    return j2d(year + (month - ownMonth) / 12, ownMonth + 1, day) - JULIAN_DAY_OF_1970;
  },
  monthLength: (year, month) => jalaaliMonthLength(year, month + 1),
};

/** The calendar in which a language writes its dates. */
export function calendarOf(language: string): CalendarSystem {
  return language === 'fa' ? jalali : gregorian;
}

/** The weeks that cover a month, each of seven days from the calendar's first weekday on. */
export function buildCalendarArray(calendar: CalendarSystem, year: number, month: number): DayNumber[][] {
  const firstDay = calendar.dayOf(year, month, 1);
  const column = (weekdayOf(firstDay) - calendar.firstWeekday + 7) % 7;
  const weeks = Math.ceil((column + calendar.monthLength(year, month)) / 7);
  return Array.from({ length: weeks }, (_, week) =>
    Array.from({ length: 7 }, (_day, weekday) => firstDay - column + week * 7 + weekday),
  );
}

/** 0 for Sunday to 6 for Saturday. */
export function weekdayOf(day: DayNumber): number {
  return new Date(day * DAY_MS).getUTCDay();
}
