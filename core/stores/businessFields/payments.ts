import type { ServerRecord } from '../types';

export const paymentFields = {
  common: () => ({}),
  ofBusiness: () => ({
    paymentGateways: [] as ServerRecord[],
    hasFetchedPaymentGateways: false,
  }),
};
