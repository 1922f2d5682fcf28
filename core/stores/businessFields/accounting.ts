import type { FinancialYear, ServerRecord } from '../types';

export const accountingFields = {
  common: () => ({
    accountTypes: [] as ServerRecord[],
    accountTypePrefixes: [] as ServerRecord[],
  }),
  ofBusiness: () => ({
    financialYears: [] as FinancialYear[],
    hasFetchedFinanchialYears: false,
  }),
};
