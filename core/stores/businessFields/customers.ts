import type { ServerRecord } from '../types';

export const customerFields = {
  common: () => ({
    customerTypes: [] as string[],
    customerCategories: [] as ServerRecord[],
  }),
  ofBusiness: () => ({
    crmGroupList: [] as ServerRecord[],
    hasFetchedCrmGroupList: false,
  }),
};
