import { queryOptions } from '@tanstack/react-query';
import { createExpenseLabel, deleteExpenseLabel, getExpenseLabelList, type ExpenseIncomeLabel } from '@/api/expenses';
import { expectSuccess } from '@/core/request/apiRequest';
import { removeOrLook, useSendOnce } from '@/core/request/sendOrLook';
import { useListChange } from '@/core/request/useListChange';

const labelKey = (companyId: string) => ['expenseLabels', companyId] as const;

/** The labels of a business, the same for expenses and incomes. */
export const labelsQuery = (companyId: string) =>
  queryOptions({
    queryKey: labelKey(companyId),
    enabled: companyId !== '',
    queryFn: async () => (await expectSuccess(getExpenseLabelList(companyId))).items ?? [],
  });

/** Makes a label of this name. `known` are those that were there before. */
export function useCreateLabel(companyId: string, known: readonly ExpenseIncomeLabel[]) {
  const sendOnce = useSendOnce();
  return useListChange(
    labelKey(companyId),
    (name: string) =>
      sendOnce(
        () => createExpenseLabel(companyId, name, '#f86167', false),
        () => getExpenseLabelList(companyId),
        ({ items }) => items?.some((one) => one.name === name && !known.some(({ _id }) => _id === one._id)),
        name,
      ),
    'problem',
  );
}

export const useDeleteLabel = (companyId: string) =>
  useListChange(
    labelKey(companyId),
    (labelId: string) =>
      removeOrLook(
        () => deleteExpenseLabel(companyId, labelId),
        () => getExpenseLabelList(companyId),
        ({ items }) => !items?.some(({ _id }) => _id === labelId),
      ),
    'problem',
  );
