import type * as api from '@/api/expenses';
import { pageOf } from './server/input';
import { collection } from './server/records';
import { allowed, get, type Answers } from './server/router';

/** Incomes lie here too, told apart by `isIncome`. */
export const expenses = collection<api.Expense & { companyId: string }>('expenses');

const list = allowed(
  'GET_ALL_EXPENSE',
  get('/expense/list/:companyId', ({ business, query }) => {
    const found = expenses.filter(
      ({ companyId, isIncome }) => companyId === business._id && Boolean(isIncome) === (query.isIncome === 'true'),
    );
    found.sort((first, second) => (second.date ?? 0) - (first.date ?? 0));
    const { rows, ...totals } = pageOf(found, query);
    return { items: rows, ...totals };
  }),
);

export const expenseRoutes: Answers<typeof api> = { getExpenseList: list, getIncomeList: list };
