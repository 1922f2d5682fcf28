import type { Business } from '@/local-backend/server/businesses';
import { DAY, dayStart } from '@/local-backend/server/clock';
import type { Kept } from '@/local-backend/server/records';

/*
 * Each kind of sample record has its file here, which says how one is made. What a sample business has of it is told in
 * coffeeShop.ts and exportShop.ts. No two runs differ, but for the dates.
 */

/** A sample business that is being filled. */
export interface Shop {
  business: Kept<Business>;
  /** Ids of those who make its records, in turn. */
  authors: string[];
}

/** Half of the day is a due time as date pickers deliver it. */
export const noon = (days: number) => dayStart(days) + DAY / 2;

/** The entry of a list that begins again at its end. */
export const at = <Value>(list: readonly Value[], index: number) => list[index % list.length];
