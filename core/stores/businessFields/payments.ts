import type { ServerRecord } from '../types';

export const paymentFields = {
  common: () => ({
    paymentMethods: [] as ServerRecord[],
  }),
  ofBusiness: () => ({
    paymentGateways: [] as ServerRecord[],
    hasFetchedPaymentGateways: false,
  }),
};
