import type { ServerRecord } from '../types';

export const billFields = {
  common: () => ({}),
  ofBusiness: () => ({
    bills: [] as ServerRecord[],
    hasFetchedBillsBefore: false,
  }),
};
