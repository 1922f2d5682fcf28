import { apiRequest, path } from '@/core/request/apiRequest';

/** An item that is sold by the hour, with the days on which it is booked. */
export interface Appointment {
  _id: string;
  name: string;
  appointmentPlans?: AppointmentPlan[];
}

/** One bookable time of a day. */
export interface AppointmentPlan {
  /** The start of the day. */
  day: number;
  /** Times of day, as "09:30". */
  startTime?: string;
  endTime?: string;
  price?: number;
  /** Persons for each session. */
  capacity?: number;
  /** Minutes. */
  sessionDuration?: number;
}

export const getAppointmentDetailsByIDs = (ids: string[], companyId: string) =>
  apiRequest<{ data: Appointment[] }>('getAppointmentDetailsByIDs', {
    method: 'POST',
    path: path`/appointment/detail-by-ids/${companyId}`,
    body: { ids },
    isChange: false,
  });

export const getAppointmentsByDay = (companyId: string, dayStartMs: number) =>
  apiRequest<{ data: Appointment[] }>('getAppointmentsByDay', {
    path: path`/appointment/by-day/${companyId}/${dayStartMs}`,
  });

export const getAppointmentDetails = (companyId: string, id: string) =>
  apiRequest<{ data: Appointment }>('getAppointmentDetails', { path: path`/appointment/detail/${companyId}/${id}` });
