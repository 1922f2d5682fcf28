import { apiRequest, path } from '@/core/request/apiRequest';

interface Named {
  id?: string;
  title?: string;
}

/** The customers who have bought, paid and owe the most since a date. A figure without anybody is missing. */
export interface CustomerReportSummary {
  topBuyerOfWeek?: Named & { totalPrice?: number };
  topPayer?: Named & { totalPaid?: number };
  topDeptor?: Named & { totalRemaining?: number };
}

export interface InvoiceReportSummary {
  totalPrice?: number;
  totalPaid?: number;
  totalRemained?: number;
  totalCount?: number;
}

type SoldItem = Named & { count?: number };

export interface SalesReportSummary {
  top?: SoldItem;
  less?: SoldItem;
  mostGrowth?: SoldItem;
}

export interface CustomerReportRow {
  title: string;
  totalPrice: number;
  totalPaid: number;
  totalRemaining: number;
}

export interface InvoiceReportRow {
  invoiceNumber: string;
  createDate: number;
  totalPrice: number;
  totalPaid: number;
  totalRemained: number;
  customerInfo?: { title: string };
}

/** Which sales a report is about. Dates are in milliseconds, both included. */
export interface SalesReportFilter {
  fromDate: number;
  toDate: number | null;
  customerId?: string;
}

/** Empty filters are left out, as the server doesn't take null. */
export interface ReportExportRequest {
  exportType: 'xlsx';
  fromDate?: number;
  toDate?: number;
  /** Of customers: those who owe nothing, or those who do. */
  settled?: true;
  notSettled?: true;
  /** Of invoices and sales. */
  customerId?: string;
}

const ROWS_PER_PAGE = 20;

type HistoryPage<Row> = { data: { items: Row[]; totalPages: number } };
type Job = { data: { id: string } };

export const getCustomersReportSummary = (companyId: string, fromDate: number) =>
  apiRequest<{ data: CustomerReportSummary }>('getCustomersReportSummary', {
    path: path`/reports/${companyId}/customers/summary?fromDate=${fromDate}`,
    timeout: 0,
  });

export const getInvoiceReportSummary = (companyId: string, fromDate: number) =>
  apiRequest<{ data: InvoiceReportSummary }>('getInvoiceReportSummary', {
    path: path`/reports/${companyId}/invoices/summary?fromDate=${fromDate}`,
    timeout: 0,
  });

export const getSalesReportSummary = (companyId: string, fromDate: number) =>
  apiRequest<{ data: SalesReportSummary }>('getSalesReportSummary', {
    path: path`/reports/${companyId}/sells/summary?fromDate=${fromDate}`,
    timeout: 0,
  });

/** `query` is a pair for each filter, each with an "&" before it. */
export const getCustomersReportHistory = (companyId: string, query: string, page = 0) =>
  apiRequest<HistoryPage<CustomerReportRow>>('getCustomersReportHistory', {
    path: path`/reports/${companyId}/customers/history?limit=${ROWS_PER_PAGE}&page=${page}` + query,
    timeout: 0,
  });

export const getInvoiceReportHistory = (companyId: string, query: string, page = 0) =>
  apiRequest<HistoryPage<InvoiceReportRow>>('getInvoiceReportHistory', {
    path: path`/reports/${companyId}/invoices/history?limit=${ROWS_PER_PAGE}&page=${page}` + query,
    timeout: 0,
  });

export const getSalesReportHistory = (companyId: string, filter: SalesReportFilter, page = 0) =>
  apiRequest<HistoryPage<InvoiceReportRow>>('getSalesReportHistory', {
    method: 'POST',
    path: path`/reports/${companyId}/sells/history`,
    body: { ...filter, page, limit: ROWS_PER_PAGE },
  });

export const exportCustomersReportHistory = (companyId: string, request: ReportExportRequest) =>
  apiRequest<Job>('exportCustomersReportHistory', {
    method: 'POST',
    path: path`/reports/${companyId}/customers/history/export`,
    body: request,
  });

export const exportInvoiceReportHistory = (companyId: string, request: ReportExportRequest) =>
  apiRequest<Job>('exportInvoiceReportHistory', {
    method: 'POST',
    path: path`/reports/${companyId}/invoices/history/export`,
    body: request,
  });

export const exportSalesReportHistory = (companyId: string, request: ReportExportRequest) =>
  apiRequest<Job>('exportSalesReportHistory', {
    method: 'POST',
    path: path`/reports/${companyId}/sells/history/export`,
    body: request,
  });

/** The file's address is missing as long as the server writes it. */
export const getExportStatus = (jobId: string) =>
  apiRequest<{ data: { url?: string } }>('getExportStatus', {
    path: path`/reports/export-reports/${jobId}`,
  });

// No screen calls these.
export const getReports = (companyId: string, months = 6) =>
  apiRequest('getReports', { path: path`/reports/${companyId}?period=${months}`, timeout: 0 });

export const getCustomReports = (companyId: string, fromTime: number, toTime: number) =>
  apiRequest('getCustomReports', {
    path: path`/reports/${companyId}?fromTime=${fromTime}&toTime=${toTime}`,
    timeout: 0,
  });
