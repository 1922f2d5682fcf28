import { appointments } from '@/local-backend/appointments';
import { dayStart } from '@/local-backend/server/clock';
import { newId } from '@/local-backend/server/records';
import type { Sample, Shop } from './shop';

const times = [
  { startTime: '10:00', endTime: '11:30' },
  { startTime: '16:00', endTime: '17:30' },
];

/** Bookable in the morning and in the afternoon of each named day. */
function addAppointment({ business }: Shop, name: string, price: number, days: number[]) {
  appointments.put({
    _id: newId(),
    companyId: business._id,
    name,
    appointmentPlans: days.flatMap((inDays) =>
      times.map((time) => ({ day: dayStart(inDays), ...time, price, capacity: 2, sessionDuration: 90 })),
    ),
  });
}

export const appointmentSample: Sample = {
  coffeeShop: (shop) => addAppointment(shop, 'کارگاه طعم‌شناسی قهوه', 8_500_000, [0, 1, 7, 14]),
};
