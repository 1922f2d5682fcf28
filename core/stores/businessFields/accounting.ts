import type { AccountType, AccountTypePrefix, FinancialYear } from '../types';

export const accountingFields = {
  common: () => ({
    accountTypes: [] as AccountType[],
    accountTypePrefixes: [] as AccountTypePrefix[],
  }),
  ofBusiness: () => ({
    financialYears: [] as FinancialYear[],
    hasFetchedFinanchialYears: false,
  }),
};
