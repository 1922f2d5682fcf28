import { queryOptions } from '@tanstack/react-query';
import { getExpenseLabelList } from '@/api/expenses';
import { expectSuccess } from '@/core/request/apiRequest';

/** The labels of a business, the same for expenses and incomes. */
export const labelsQuery = (companyId: string) =>
  queryOptions({
    queryKey: ['expenseLabels', companyId] as const,
    enabled: companyId !== '',
    queryFn: async () => (await expectSuccess(getExpenseLabelList(companyId))).items ?? [],
  });
