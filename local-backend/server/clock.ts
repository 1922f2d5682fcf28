import { instantOfDay } from '@/ui/dates/dates';

let ahead = 0;

/** The backend's time. Tests move it on, to let codes and tokens grow old. */
export const now = () => Date.now() + ahead;

export function moveClock(seconds: number) {
  ahead += seconds * 1000;
}

export function resetClock() {
  ahead = 0;
}

export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const DAY = 24 * 60 * MINUTE;

/** The start of the day that lies `days` from today. */
export function dayStart(days = 0): number {
  const date = new Date(now());
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days).getTime();
}

let zoneOfUser: string | undefined;

/** For each time zone; the backend's own has no name. To make one takes longer than the rest of most requests. */
const dateFormats = new Map<string | undefined, Intl.DateTimeFormat>();

/** Runs what a user has asked for, in the time zone of their device. It must not wait for anything. */
export function inZone<Result>(zone: string | undefined, work: () => Result): Result {
  zoneOfUser = zone;
  try {
    return work();
  } finally {
    zoneOfUser = undefined;
  }
}

/** The date that it is for whoever asks, as the app writes the days of documents, payments and vouchers. */
export function today(): number {
  // Sweden writes 2026-12-31.
  const format = dateFormats.get(zoneOfUser) ?? new Intl.DateTimeFormat('sv', { timeZone: zoneOfUser });
  dateFormats.set(zoneOfUser, format);
  return instantOfDay(Date.parse(format.format(now())) / DAY);
}

const TEHRAN_MS = 210 * MINUTE;

/** The number of the day that it is in Tehran. */
export const tehranDay = (instant = now()) => Math.floor((instant + TEHRAN_MS) / DAY);
/** When the day with this number begins there. */
export const tehranMidnight = (day: number) => day * DAY - TEHRAN_MS;
