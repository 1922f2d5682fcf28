import { apiRequest, path } from '@/core/request/apiRequest';
import type { GatewayAmount, GatewayPayment, PaymentStatus } from './gateway';

/* What a business's terminals have brought in. Pages count from 0 and hold 10 rows. */

/** The login to the panel of a terminal's payment service provider. */
export interface PspCredentials {
  username: string;
  password: string;
}

/** Without days it asks for today. */
export interface PspReportQuery extends PspCredentials {
  fromDate?: number;
  toDate?: number;
  page: number;
  limit: 10;
  companyId: string;
}

/** A payment as the provider reports it. */
export interface PspReportRow {
  id?: string;
  /** Rials. */
  amount: number;
  success: boolean;
  pan?: string;
  traceNumber?: string;
  transactionDate: number | string;
}

/** A payment through a shared terminal. */
export type IpgTransaction = GatewayPayment;

/** What the bank has paid out to the business at one time. */
export interface Settlement {
  _id?: string;
  createdAt: number | string;
  status?: PaymentStatus;
  amount?: GatewayAmount;
  /** The number of payments in it. */
  count?: number;
  totalTransactionFee?: GatewayAmount;
  totalNetAmount?: GatewayAmount;
  settlementIBAN?: string;
}

/** One payment in a settlement. */
export interface SettlementPayment extends Omit<GatewayPayment, 'id' | 'status' | 'pan'> {
  _id?: string;
  paymentStatus?: PaymentStatus;
  cardPan?: string;
}

const pspReport = (name: string, kind: string) => (query: PspReportQuery) =>
  apiRequest<{ data: { items?: PspReportRow[]; totalPages?: number } }>(name, {
    method: 'POST',
    path: `/ipg/transactions/psp/${kind}`,
    isChange: false,
    body: query,
  });

export const getSettledReport = pspReport('getSettledReport', 'settled');
/** Payments that haven't been settled. In spite of its name, it takes any days. */
export const getTodayReport = pspReport('getTodayReport', 'today');

/** `filter` holds further pairs, each after an "&", already escaped. */
export const getSharedTransactions = (terminalId: string, page = 0, filter = '') =>
  apiRequest<{ itemInfo: { data?: IpgTransaction[]; totalPages?: number } }>('getSharedTransactions', {
    path: path`/pay/ipg-transactions/${terminalId}?limit=10&page=${page}` + filter,
  });

/** A reply that has `items` is a good one, also without `success`. */
export const getCompanySettlements = (companyId: string, page = 0) =>
  apiRequest<{ items: Settlement[] }>('getCompanySettlements', {
    path: path`/c/${companyId}/settlements/details?limit=10&page=${page}`,
  });

export const getSettlementItems = (companyId: string, settlementId: string) =>
  apiRequest<{ data: SettlementPayment[] }>('getSettlementItems', {
    path: path`/c/${companyId}/settlements/details/${settlementId}/items`,
  });
