import { apiRequest, path } from '@/core/request/apiRequest';
import type { AccountSide } from '@/core/stores/types';
import type { AccountPath } from './chartOfAccounts';

/** What stands on one account under a person's code. */
export interface PersonPathBalance extends AccountPath {
  totalDebit: number;
  totalCredit: number;
  currentBalance: number;
  currentBalanceDebitCredit: AccountSide;
}

/** `query` is empty for the whole year, or a "?" with the dates between which the postings count. */
export const getPeopleCashFlowBalance = (companyId: string, fyId: string, accCode: string | number, query = '') =>
  apiRequest<{ itemInfo: PersonPathBalance[] }>('getPeopleCashFlowBalance', {
    path: path`/gl/customer/customer-cash-flow-balance/${companyId}/${fyId}/${accCode}` + query,
  });
