import type { CompanyBill } from '../types';

export const billFields = {
  common: () => ({}),
  ofBusiness: () => ({
    bills: [] as CompanyBill[],
    hasFetchedBillsBefore: false,
  }),
};
