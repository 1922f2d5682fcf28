import type * as api from '@/api/appointments';
import { rowOf, rowsOf } from './server/businesses';
import { DAY } from './server/clock';
import { filled, listOf, read } from './server/input';
import { collection } from './server/records';
import { get, post, type Answers } from './server/router';

export const appointments = collection<api.Appointment & { companyId: string }>('appointments');

/** The appointments that are booked on the day which begins at `start`. */
export const appointmentsOn = (business: { _id: string }, start: number) =>
  rowsOf(business, appointments).filter(({ appointmentPlans }) =>
    appointmentPlans?.some(({ day }) => day >= start && day < start + DAY),
  );

export const appointmentRoutes: Answers<typeof api> = {
  getAppointmentDetailsByIDs: post('/appointment/detail-by-ids/:companyId', ({ business, body }) => {
    const { ids } = read(body, { ids: listOf(filled) });
    return { data: rowsOf(business, appointments).filter(({ _id }) => ids.includes(_id)) };
  }),
  getAppointmentsByDay: get('/appointment/by-day/:companyId/:day', ({ business, params }) => ({
    data: appointmentsOn(business, Number(params.day)),
  })),
  getAppointmentDetails: get('/appointment/detail/:companyId/:id', ({ business, params }) => ({
    data: rowOf(business, appointments, params.id),
  })),
};
