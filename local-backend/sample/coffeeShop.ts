/*
 * Creates the coffee shop's business and then lets each sample add its part to the same shop
 * object. The samples run in list order, which matters because later ones look up what earlier
 * ones stored.
 */
import { addBusiness, type Business } from '@/local-backend/server/businesses';
import type { Kept } from '@/local-backend/server/records';
import type { User } from '@/local-backend/server/users';
import { jalaliYear } from './jalaliYear';
import { samples } from './samples';
import type { Shop } from './shop';

/** A coffee shop in Tehran with something due today and on most days of the next month. */
export function addCoffeeShop(
  creator: Kept<User>,
  facts: Partial<Business> = {},
  team: Omit<Shop, 'business'> = { authors: [creator._id], formerMember: '' },
): Kept<Business> {
  // The given facts are spread last and replace whole properties: a caller who passes settings
  // also loses the language and invoice terms set here. The three financial years are listed
  // oldest first, as the bookkeeping samples expect.
  const business = addBusiness(creator._id, {
    name: 'قهوه‌فروشی ترنج',
    industry: 'FOOD_AND_DRINK',
    address: 'تهران، خیابان کریم‌خان، نبش خردمند شمالی، پلاک ۱۲',
    postalCode: '1585634512',
    phone: '02188345678',
    mobile: creator.mobile,
    taxId: '10103456789',
    website: 'toranj.example',
    socialNetworks: [
      { title: 'Instagram', link: 'toranj.coffee' },
      { title: 'WhatsApp', link: '09121234567' },
    ],
    accountingSetting: { financialYear: [jalaliYear(2), jalaliYear(1), jalaliYear()] },
    settings: {
      lang: 'fa',
      invoiceTerms: 'کالای فروخته‌شده تا ۷ روز با بسته‌بندی سالم پس گرفته می‌شود.',
    },
    ...facts,
  });
  const shop = { business, ...team };
  // A sample without a coffeeShop method is skipped.
  for (const { coffeeShop } of samples) coffeeShop?.(shop);
  return business;
}
