import type * as api from '@/api/appointments';
import { DAY } from './server/clock';
import { filled, listOf, read } from './server/input';
import { collection } from './server/records';
import { get, post, refuse, type Answers } from './server/router';

export const appointments = collection<api.Appointment & { companyId: string }>('appointments');

const ofBusiness = (id: string) => appointments.filter(({ companyId }) => companyId === id);

/** The appointments that are booked on the day which begins at `start`. */
export const appointmentsOn = (companyId: string, start: number) =>
  ofBusiness(companyId).filter(({ appointmentPlans }) =>
    appointmentPlans?.some(({ day }) => day >= start && day < start + DAY),
  );

export const appointmentRoutes: Answers<typeof api> = {
  getAppointmentDetailsByIDs: post('/appointment/detail-by-ids/:companyId', ({ business, body }) => {
    const { ids } = read(body, { ids: listOf(filled) });
    return { data: ofBusiness(business._id).filter(({ _id }) => ids.includes(_id)) };
  }),
  getAppointmentsByDay: get('/appointment/by-day/:companyId/:day', ({ business, params }) => ({
    data: appointmentsOn(business._id, Number(params.day)),
  })),
  getAppointmentDetails: get('/appointment/detail/:companyId/:id', ({ business, params }) => {
    const data = ofBusiness(business._id).find(({ _id }) => _id === params.id);
    if (!data) refuse('SERVER_RECORD_GONE', 404);
    return { data };
  }),
};
