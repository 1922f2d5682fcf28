import { toGregorian, toJalaali } from 'jalaali-js';
import { now } from '@/local-backend/server/clock';
import { newId } from '@/local-backend/server/records';

/** The Jalali year that runs now, or one that is over. */
export function jalaliYear(yearsAgo = 0) {
  const jy = toJalaali(new Date(now())).jy - yearsAgo;
  const startOf = (year: number) => {
    const { gy, gm, gd } = toGregorian(year, 1, 1);
    return new Date(gy, gm - 1, gd).getTime();
  };
  return {
    _id: newId(),
    title: `سال مالی ${jy}`,
    fromDate: startOf(jy),
    toDate: startOf(jy + 1) - 1,
    default: yearsAgo === 0,
    deleted: false,
  };
}
