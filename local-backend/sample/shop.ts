import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Business } from '@/local-backend/server/businesses';
import { DAY, today } from '@/local-backend/server/clock';
import { storeFile } from '@/local-backend/server/files';
import type { Kept } from '@/local-backend/server/records';

/** A sample business that is being filled. */
export interface Shop {
  business: Kept<Business>;
  /** Ids of those who make its records, in turn. */
  authors: string[];
  /** One who made some too and has left since; empty when there is none. */
  formerMember: string;
}

/** What an area has to show in the sample businesses. No two runs differ, but for the dates. */
export interface Sample {
  /** In Tehran, with something due today and on most days of the next month. */
  coffeeShop?: (shop: Shop) => void;
  /** In Hamburg, in English and euros. Nothing is due there today, and something is tomorrow. */
  exportShop?: (shop: Shop) => void;
}

/** A day so many days from today, as forms give it. */
export const noon = (days: number) => today() + days * DAY;

/** The entry of a list that begins again at its end. */
export const at = <Value>(list: readonly Value[], index: number) => list[index % list.length];

/** Stores one of the sample pictures, and returns its media id. */
export const addPicture = (name: string) =>
  storeFile({
    name,
    type: name.endsWith('.png') ? 'image/png' : 'image/jpeg',
    content: readFileSync(join(__dirname, '../server/static/img', name)),
  })._id;
