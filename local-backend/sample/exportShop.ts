import { addBusiness, type Business } from '@/local-backend/server/businesses';
import { now } from '@/local-backend/server/clock';
import { newId, type Kept } from '@/local-backend/server/records';
import type { User } from '@/local-backend/server/users';
import { samples } from './samples';
import type { Shop } from './shop';

/** A shop in Hamburg that reckons in euros. Nothing is due there today, and something is tomorrow. */
export function addExportShop(
  creator: Kept<User>,
  { _id = newId(), ...facts }: Partial<Business> = {},
  team: Omit<Shop, 'business'> = { authors: [creator._id], formerMember: '' },
): Kept<Business> {
  const today = new Date(now());
  // Its documents are some weeks old. In the first half of a year they are in one that has begun the summer before.
  const start = new Date(today.getFullYear(), today.getMonth() < 6 ? -6 : 0, 1);
  const business = addBusiness(creator._id, {
    _id,
    name: 'Toranj Export',
    industry: 'WHOLESALE',
    address: 'Speicherstadt 14, 20457 Hamburg',
    phone: '+49401234567',
    socialNetworks: [],
    accountingSetting: {
      financialYear: [
        {
          _id: `${_id}-year`,
          title: `Financial year ${start.getFullYear()}`,
          fromDate: start.getTime(),
          toDate: new Date(start.getFullYear() + 1, start.getMonth(), 1).getTime() - 1,
          default: true,
          deleted: false,
        },
      ],
    },
    settings: {
      lang: 'en',
      currencyCode: 'EUR',
      currencySymbol: '€',
      currencyDecimalPlaces: '2',
      currencyformat: '.,',
      invoiceNumberPrefix: 'TX',
      brandColor: '#7a3cff',
    },
    ...facts,
  });
  const shop = { business, ...team };
  for (const { exportShop } of samples) exportShop?.(shop);
  return business;
}
