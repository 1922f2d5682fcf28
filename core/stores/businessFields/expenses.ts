import type { ServerRecord } from '../types';

export const expenseFields = {
  common: () => ({
    expenseNotificationTypes: [] as string[],
    expensePaymentTypes: [] as string[],
    expenseFrequencyTypes: [] as string[],
    expenseDefaultCategories: [] as ServerRecord[],
    incomeNotificationTypes: [] as string[],
    incomePaymentTypes: [] as string[],
    incomeFrequencyTypes: [] as string[],
    incomeDefaultCategories: [] as ServerRecord[],
  }),
  ofBusiness: () => ({
    expenseListFirstPage: [] as ServerRecord[],
    hasFetchedExpensesBefore: false,
    expenseLabels: [] as ServerRecord[],
    incomeListFirstPage: [] as ServerRecord[],
    hasFetchedIncomesBefore: false,
    incomeLabels: [] as ServerRecord[],
  }),
};
