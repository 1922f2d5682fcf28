import type * as api from '@/api/appointments';
import { withinEdgeDay } from '@/ui/dates/dates';
import { items, listedItems } from './items';
import { rowOf } from './server/businesses';
import { DAY } from './server/clock';
import { filled, listOf, read } from './server/input';
import type { Kept } from './server/records';
import { get, reading, type Answers } from './server/router';

/** An appointment is an item that is sold by the hour. */
const toAppointment = ({ _id, name, appointmentPlans }: Kept<api.Appointment>) => ({ _id, name, appointmentPlans });

const appointmentsOf = (business: { _id: string }) =>
  listedItems(business)
    .filter(({ type, isArchived }) => type === 'APPOINTMENT' && !isArchived)
    .map(toAppointment);

/** The appointments that are booked on the day which begins at `start`. */
export const appointmentsOn = (business: { _id: string }, start: number) =>
  appointmentsOf(business).filter(({ appointmentPlans = [] }) =>
    appointmentPlans.map(({ day }) => withinEdgeDay(day)).some((day) => day >= start && day < start + DAY),
  );

export const appointmentRoutes: Answers<typeof api> = {
  getAppointmentDetailsByIDs: reading.post('/appointment/detail-by-ids/:companyId', ({ business, body }) => {
    const { ids } = read(body, { ids: listOf(filled) });
    return { data: appointmentsOf(business).filter(({ _id }) => ids.includes(_id)) };
  }),
  getAppointmentsByDay: get('/appointment/by-day/:companyId/:day', ({ business, params }) => ({
    data: appointmentsOn(business, Number(params.day)),
  })),
  getAppointmentDetails: get('/appointment/detail/:companyId/:id', ({ business, params }) => ({
    data: toAppointment(rowOf(business, items, params.id)),
  })),
};
