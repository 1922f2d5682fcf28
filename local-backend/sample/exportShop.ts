import { addBusiness, addMember } from '@/local-backend/server/businesses';
import { now } from '@/local-backend/server/clock';
import type { Kept } from '@/local-backend/server/records';
import type { User } from '@/local-backend/server/users';
import { addActivity } from './activities';
import { addCustomers } from './customers';
import { addEstimate } from './estimates';
import { addMoney } from './expenses';
import { addInvoice } from './invoices';
import { addItems } from './items';

/** A shop in Hamburg that reckons in euros. Nothing is due there today, and something is tomorrow. */
export function addExportShop(owner: Kept<User>) {
  const year = new Date(now()).getFullYear();
  const business = addBusiness(owner._id, {
    _id: 'business-export',
    name: 'Toranj Export',
    industry: 'WHOLESALE',
    address: 'Speicherstadt 14, 20457 Hamburg',
    phone: '+49401234567',
    socialNetworks: [],
    logo: '/static/img/logo-export.png',
    accountingSetting: {
      financialYear: [
        {
          _id: 'year-export',
          title: `Financial year ${year}`,
          fromDate: new Date(year, 0, 1).getTime(),
          toDate: new Date(year + 1, 0, 1).getTime() - 1,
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
      taxType: 'OVERALL_BILL',
      taxOverallBillPercent: 19,
      brandColor: '#7a3cff',
    },
  });
  addMember(business._id, 'user-reza', 'ACCOUNTANT');
  addMember(business._id, 'user-daniel', 'MANAGER');

  const shop = { business, authors: [owner._id, 'user-daniel'] };
  addCustomers(shop, ['Gewürzhaus Nord', 'Maison Safran', 'Tapijt & Co', 'Anna Lindqvist', 'Bazaar Delicatessen']);
  addItems(shop, [
    ['Saffron, 10 g', 'box', 48.5],
    ['Pistachios, Akbari', 'kg', 22.9],
    ['Wool rug, 2 × 3 m', 'piece', 640],
  ]);
  for (const days of [1, 1, 5, 12, 20]) addInvoice(shop, days, 'UNPAID');
  addInvoice(shop, -14, 'PAID', { paidShare: 1, deliveredShare: 1 });
  addEstimate(shop, 1, 'PENDING');
  addEstimate(shop, 9, 'ACCEPT');
  addMoney(shop, false, 4, [
    ['Air freight', 1240],
    ['Customs agent', 310.5],
    ['Packaging', 96.8],
  ]);
  addMoney(shop, true, 4, [['Trade fair workshop', 450]]);
  addActivity(shop, 'user-negar');
}
