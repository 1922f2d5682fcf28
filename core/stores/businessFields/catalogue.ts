import type { ServerRecord } from '../types';

export const catalogueFields = {
  common: () => ({}),
  ofBusiness: () => ({
    catalogList: [] as ServerRecord[],
    hasFetchedCatalogs: false,
    selectedCatalogId: '',
    selectedCatalogData: {} as ServerRecord,
  }),
};
