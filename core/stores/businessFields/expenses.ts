import type { ServerRecord } from '../types';

export const expenseFields = {
  common: () => ({}),
  ofBusiness: () => ({
    expenseListFirstPage: [] as ServerRecord[],
    hasFetchedExpensesBefore: false,
    incomeListFirstPage: [] as ServerRecord[],
    hasFetchedIncomesBefore: false,
  }),
};
