import type { ServerRecord } from '../types';

export const reportFields = {
  common: () => ({}),
  ofBusiness: () => ({
    reportData: [] as ServerRecord[],
    kpiData: [] as ServerRecord[],
  }),
};
