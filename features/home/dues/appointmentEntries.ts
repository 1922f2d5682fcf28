import type { Appointment, AppointmentPlan } from '@/api/appointments';

/** One time at which an appointment can be had, with the name and the id of the appointment. */
export interface AppointmentEntry extends AppointmentPlan {
  _id: string;
  name: string;
}

/** Every plan of the appointments, in their order. */
export const flattenPlans = (appointments: Appointment[] = []): AppointmentEntry[] =>
  appointments.flatMap(({ _id, name, appointmentPlans }) =>
    (appointmentPlans ?? []).map((plan) => ({ ...plan, name, _id })),
  );
