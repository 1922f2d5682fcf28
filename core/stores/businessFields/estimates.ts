import type { ServerRecord } from '../types';

export const estimateFields = {
  common: () => ({
    estimateStates: [] as string[],
  }),
  ofBusiness: () => ({
    estimateListFirstPage: [] as ServerRecord[],
    hasFetchedEstimatesBefore: false,
  }),
};
