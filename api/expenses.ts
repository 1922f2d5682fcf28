import { apiRequest, path } from '@/core/request/apiRequest';

/** An expense, or an income when `isIncome`, as the server lists it. Dates are epoch milliseconds. */
export interface Expense {
  _id: string;
  name: string;
  description?: string;
  expenseNumber?: string;
  incomeNumber?: string;
  date?: number | null;
  createDate?: number;
  amount: number;
  tax?: number;
  currency?: string;
  isIncome?: boolean;
}

/** `query` holds further pairs, each beginning with "&". */
export const getExpenseList = (companyId: string, page = 0, query = '') =>
  apiRequest<{ items: Expense[] }>('getExpenseList', {
    path: path`/expense/list/${companyId}?page=${page}&pageSize=10&isIncome=false` + query,
  });

export const getIncomeList = (companyId: string, page = 0, query = '') =>
  apiRequest<{ items: Expense[] }>('getIncomeList', {
    path: path`/expense/list/${companyId}?page=${page}&pageSize=10&isIncome=true` + query,
  });
