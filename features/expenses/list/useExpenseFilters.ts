import { useLatestCallback } from '@/core/useLatestCallback';
import { createFilterString } from '@/ui/lists/filters';
import { useListFilters } from '@/ui/lists/useListFilters';
import { DEFAULT_EXPENSE_FILTERS, type ExpenseFilters, type ExpenseSort } from './expenseQueries';

const MIN_SEARCH_LENGTH = 3;

/**
 * Which expenses or incomes the user wants to see, and in which order. Search, label and filters replace each other.
 * `labelIds` are those of the business, once they are known.
 */
export function useExpenseFilters(labelIds: readonly string[] | undefined) {
  const list = useListFilters<ExpenseFilters, ExpenseSort>(
    DEFAULT_EXPENSE_FILTERS,
    'name',
    'NEWEST',
    MIN_SEARCH_LENGTH,
  );
  const {
    search,
    setFilters,
    question: {
      filters: { labels },
    },
  } = list;
  // A label that has been deleted since has no chip any more, and must not hide records.
  if (labels && labelIds && !labelIds.includes(labels)) setFilters((before) => ({ ...before, labels: '' }));
  const show = (next: ExpenseFilters) => {
    search.clear();
    setFilters(createFilterString(next, DEFAULT_EXPENSE_FILTERS) ? next : DEFAULT_EXPENSE_FILTERS);
  };
  return {
    ...list,
    /** The id of the label whose records are shown, empty for all. */
    label: labels,
    selectLabel: useLatestCallback((id: string) => show({ ...DEFAULT_EXPENSE_FILTERS, labels: id })),
    /** Leaves nothing in force but the label. */
    restart: useLatestCallback(() => show({ ...DEFAULT_EXPENSE_FILTERS, labels })),
    /** What the dialog has set. The label stays: it is chosen above the list. */
    applyFilters: (next: ExpenseFilters) => {
      const amount = Number(next.amount);
      const isAmount = String(next.amount).trim() !== '' && Number.isFinite(amount);
      show({ ...next, amount: isAmount ? amount : '', labels });
    },
  };
}

export type ExpenseListState = ReturnType<typeof useExpenseFilters>;
