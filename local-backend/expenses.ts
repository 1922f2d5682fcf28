import type * as api from '@/api/expenses';
import { rowsOf } from './server/businesses';
import { pageOf } from './server/input';
import { collection } from './server/records';
import { allowed, get, type Answers } from './server/router';

/** Incomes lie here too, told apart by `isIncome`. */
export const expenses = collection<api.Expense & { companyId: string }>('expenses');

const list = allowed(
  'GET_ALL_EXPENSE',
  get('/expense/list/:companyId', ({ business, query }) => {
    const found = rowsOf(business, expenses).filter(
      ({ isIncome }) => Boolean(isIncome) === (query.isIncome === 'true'),
    );
    found.sort((first, second) => (second.date ?? 0) - (first.date ?? 0));
    const { rows, ...totals } = pageOf(found, query);
    return { items: rows, ...totals };
  }),
);

export const expenseRoutes: Answers<typeof api, Exclude<keyof typeof api, 'getExpenseList' | 'getIncomeList'>> = {
  getExpenseList: list,
  getIncomeList: list,
};
