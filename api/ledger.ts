import { apiRequest, path } from '@/core/request/apiRequest';
import { segments, type AccountPath } from './chartOfAccounts';
import type { VoucherKind } from './vouchers';

/** One line of the general ledger. */
export interface GLTransaction extends AccountPath {
  _id: string;
  voucherNumber: number;
  createDate: number;
  debitAmount?: number;
  creditAmount?: number;
  description?: string;
}

/** What stands on an account in a year. */
export interface AccountBalanceSummary {
  totalDebit: number;
  totalCredit: number;
  /** Above 0 when more stands on the side on which the account grows. */
  totalCurrentBalance: number;
}

/** One posting to an account. */
export interface AccountHistoryRow {
  _id: string;
  voucherNumber: number;
  createDate: number;
  voucherKind?: VoucherKind;
  description?: string;
  debitAmount?: number;
  creditAmount?: number;
}

interface VatRateTotal {
  vatRate: number;
  totalAmount: number;
}

export interface VatReportRow {
  /** A text key. */
  name: string;
  totalAmount: number;
  paidVatList?: VatRateTotal[];
  receivedVatList?: VatRateTotal[];
}

type Page<Row> = { itemInfo: { items: Row[]; totalPages: number } };

export const getGLHistory = (companyId: string, fyId: string, page = 0) =>
  apiRequest<Page<GLTransaction>>('getGLHistory', {
    path: path`/gl/transactions-history/${companyId}/${fyId}/?page=${page}&pageSize=10`,
  });

/** `query` holds further pairs, each beginning with "&". */
export const filterSortGLHistory = (companyId: string, fyId: string, page = 0, query = '') =>
  apiRequest<Page<GLTransaction>>('filterSortGLHistory', {
    path: path`/gl/transactions-history/${companyId}/${fyId}/?page=${page}&pageSize=10` + query,
  });

/** `slug` is the path of an account, such as "1/1000/1100/1102", and may end with the code of a record below it. */
export const getAccountBalance = (companyId: string, fyId: string, slug: string) =>
  apiRequest<{ itemInfo: AccountBalanceSummary }>('getAccountBalance', {
    path: path`/gl/account-balance/${companyId}/${fyId}/` + segments(slug),
  });

export const getAccountTable = (companyId: string, fyId: string, slug: string, page = 0) =>
  apiRequest<Page<AccountHistoryRow>>('getAccountTable', {
    path: `${path`/gl/account/${companyId}/${fyId}/`}${segments(slug)}?page=${page}&pageSize=10`,
  });

/** `query` holds further pairs, each beginning with "&". */
export const filterSortAccountTable = (companyId: string, fyId: string, slug: string, page = 0, query = '') =>
  apiRequest<Page<AccountHistoryRow>>('filterSortAccountTable', {
    path: `${path`/gl/account/${companyId}/${fyId}/`}${segments(slug)}/?page=${page}&pageSize=10${query}`,
  });

/** For the whole year, or for the days between the dates. */
export const getVatReport = (companyId: string, fyId: string, fromDate?: number | null, toDate?: number | null) =>
  apiRequest<{ itemInfo: { items: VatReportRow[] } }>('getVatReport', {
    path: path`/gl/vat-report/${companyId}/${fyId}`,
    query: { fromDate: fromDate ?? undefined, toDate: toDate ?? undefined },
    without: 'noCache',
  });
