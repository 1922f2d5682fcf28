import type { AppointmentPlan } from '@/api/appointments';

/** A day on which an appointment can be booked, with its times. */
export interface AppointmentDay {
  ms: number;
  workingHours: Omit<AppointmentPlan, 'day'>[];
}

/** The bookable times of an item day by day, both in the order of time. */
export function convertTimesArray(plans: readonly AppointmentPlan[] = []): AppointmentDay[] {
  const days = new Map<number, AppointmentDay>();
  for (const { day, ...time } of plans) {
    const entry = days.get(day) ?? { ms: day, workingHours: [] };
    entry.workingHours.push(time);
    days.set(day, entry);
  }
  const sorted = [...days.values()].sort((one, other) => one.ms - other.ms);
  for (const { workingHours } of sorted) {
    workingHours.sort((one, other) => (one.startTime ?? '').localeCompare(other.startTime ?? ''));
  }
  return sorted;
}
