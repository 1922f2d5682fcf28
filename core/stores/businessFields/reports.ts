import type { ServerRecord } from '../types';

export const reportFields = {
  common: () => ({}),
  ofBusiness: () => ({
    kpiData: [] as ServerRecord[],
  }),
};
