import { apiRequest, path } from '@/core/request/apiRequest';
import type { AccountSide } from '@/core/stores/types';
import type { CoaNode } from './chartOfAccounts';

/** A node of the chart of accounts with what stands on it and below it. */
export interface TrialBalanceNode extends CoaNode {
  totalDebit: number;
  totalCredit: number;
  /** Below 0 when more stands on the other side. */
  currentBalance: number;
  currentBalanceDebitCredit: AccountSide;
  subsidiaryTypes?: TrialBalanceNode[];
  detailedTypes?: TrialBalanceNode[];
  accountSlugs?: TrialBalanceNode[];
}

/** `query` is empty for the whole year, or a "?" with the pairs that narrow it down. */
export const getTrialBalanceSheet = (companyId: string, fyId: string, query = '') =>
  apiRequest<{ itemInfo: { generalTypes: TrialBalanceNode[] } }>('getTrialBalanceSheet', {
    path: path`/gl/balance-sheet/${companyId}/${fyId}` + query,
  });

/** The registers of which a report lists each record, in the order in which users choose. */
export type TafsilKind = 'customers' | 'banks' | 'cash' | 'pettyCash' | 'check';

/** The balance of one record: of a person, a bank account, a cash box or a cheque. */
export interface TafsilBalance {
  /** The code of its account. */
  _id: string;
  firstName?: string;
  lastName?: string;
  customerDisplayName?: string;
  accountName?: string;
  name?: string;
  totalDebit: number;
  totalCredit: number;
  balanceDebit: number;
  balanceCredit: number;
}

export interface ProfitLossLine {
  /** A text key or a plain text. */
  name: string;
  amount: number;
}

type TafsilReply = { itemInfo: { items: TafsilBalance[] } };

/** One page holds the whole report. */
const tafsilPath = (companyId: string, fyId: string, kind: TafsilKind) =>
  path`/gl/tafsili/${kind}/${companyId}/${fyId}?pageSize=100000`;

export const getTafsil = (companyId: string, fyId: string, kind: TafsilKind) =>
  apiRequest<TafsilReply>('getTafsil', { path: tafsilPath(companyId, fyId, kind) });

/** `query` is pairs joined by "&". */
export const filterTafsil = (companyId: string, fyId: string, kind: TafsilKind, query: string) =>
  apiRequest<TafsilReply>('filterTafsil', { path: `${tafsilPath(companyId, fyId, kind)}&${query}` });

export const getProfitLossReport = (companyId: string, fyId: string) =>
  apiRequest<{ itemInfo: ProfitLossLine[] }>('getProfitLossReport', {
    path: path`/gl/profit-and-loss/${companyId}/${fyId}`,
  });

// No screen calls these.
export const getGroupBalanceSummary = (companyId: string, fyId: string) =>
  apiRequest('getGroupBalanceSummary', { path: path`/gl/balance-sheet-general-summerize/${companyId}/${fyId}` });

export const getGroupGeneralBalanceSheet = (companyId: string, fyId: string) =>
  apiRequest('getGroupGeneralBalanceSheet', { path: path`/gl/balance-sheet-general/${companyId}/${fyId}` });

export const getTotalPayable = (companyId: string) =>
  apiRequest('getTotalPayable', { path: path`/reports/total-payable/${companyId}` });

export const getTotalReceivable = (companyId: string) =>
  apiRequest('getTotalReceivable', { path: path`/reports/total-receivables/${companyId}` });

export const getTotalIncomeExpense = (companyId: string, months: number) =>
  apiRequest('getTotalIncomeExpense', { path: path`/reports/total-income-and-expense/${companyId}/${months}` });

export const getAccountingSummary = (companyId: string) =>
  apiRequest('getAccountingSummary', { path: path`/accounting/company-summary/${companyId}` });
