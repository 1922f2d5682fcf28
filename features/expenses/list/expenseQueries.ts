import type { Expense } from '@/api/expenses';
import { moneyListKey } from '@/core/request/forgetMoneyList';
import { businessStore } from '@/core/stores/business';
import type { ServerRecord } from '@/core/stores/types';
import type { MoneyKind } from '@/features/expenses/kinds';
import { createFilterString } from '@/ui/lists/filters';
import { createSortString, type AMOUNT_ORDERS } from '@/ui/lists/sortOrders';
import { usePagedList } from '@/ui/lists/usePagedList';

/** What lists of expenses and incomes start from. Only what differs from it is sent and counted. */
export const DEFAULT_EXPENSE_FILTERS = {
  createDateFrom: null as number | null,
  createDateTo: null as number | null,
  /** Each kind is asked for its own number. */
  expenseNumber: '',
  incomeNumber: '',
  name: '',
  amount: '' as '' | number,
  tax: '',
  paymentType: '',
  currency: '',
  frequency: '',
  notification: '',
  dateFrom: null as number | null,
  dateTo: null as number | null,
  paymentDeadLineFrom: null as number | null,
  paymentDeadLineTo: null as number | null,
  /** The id of one label. */
  labels: '',
};

export type ExpenseFilters = typeof DEFAULT_EXPENSE_FILTERS;
export type ExpenseSort = (typeof AMOUNT_ORDERS)[number];

/** The newest ones of all, which the session keeps: the list begins with them, as they were, when it opens again. */
const firstPages = {
  expense: {
    read: () => businessStore.expenseListFirstPage,
    keep: (rows: ServerRecord[]) => {
      businessStore.updateExpenseListFirstPage(rows);
      businessStore.updateHasFetchedExpensesBefore(true);
    },
  },
  income: {
    read: () => businessStore.incomeListFirstPage,
    keep: (rows: ServerRecord[]) => {
      businessStore.updateIncomeListFirstPage(rows);
      businessStore.updateHasFetchedIncomesBefore(true);
    },
  },
};

/** The selected business's expenses or incomes page by page. Call it inside an observer. */
export function useExpenseList(
  kind: MoneyKind,
  filters: ExpenseFilters = DEFAULT_EXPENSE_FILTERS,
  sort: ExpenseSort = 'NEWEST',
) {
  const companyId = businessStore.selectedBusinessId;
  const narrowing = createFilterString(filters, DEFAULT_EXPENSE_FILTERS);
  const query = createSortString(sort, 'amount') + narrowing;
  const { [kind.name]: firstPage } = firstPages;
  const isKept = sort === 'NEWEST' && !narrowing;
  return usePagedList({
    queryKey: [...moneyListKey(kind.name), companyId, { filters, sort }],
    loadPage: async (page) => {
      const reply = await kind.getList(companyId, page, query);
      if (isKept && page === 0 && reply?.success && reply.items && companyId === businessStore.selectedBusinessId) {
        firstPage.keep(reply.items as object[] as ServerRecord[]);
      }
      return reply;
    },
    earlierRows: isKept ? (firstPage.read() as object[] as Expense[]) : undefined,
    // Each question is asked anew.
    staleTime: 0,
    gcTime: 0,
  });
}
