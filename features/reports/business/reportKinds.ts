/*
 * Describes the three reports as plain objects, so that the same screens and export hook can serve
 * them all. Each object joins the requests to the server, the conversion of a summary into
 * figures, the drawing of a history page, and the text keys and routes. A history filter passes
 * through questionOf and queryOf on its way to the customer and invoice requests, while sales
 * build their own object. Invoices and sales share their page and their way of narrowing, as both
 * list invoice rows.
 */
import * as api from '@/api/businessReports';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import type { TextKey } from '@/core/texts/tables';
import { labelsOf } from '@/features/reports/documents/labels';
import type { useDocumentLook } from '@/features/reports/output/useDocumentLook';
import type { ReportRoutes } from '@/features/reports/ReportsStack';
import { createFilterString } from '@/ui/lists/filters';
import { questionOf, type HistoryFilter } from './historyFilter';
import { CUSTOMER_PAGE_TEXTS, CustomerReportHtml, INVOICE_PAGE_TEXTS, InvoiceReportHtml } from './historyPages';

type Reply<Data> = Promise<ApiEnvelope<{ data: Data }> | undefined>;
/**
 * Drawing needs a finished look, so the caller must wait until useDocumentLook gives one.
 */
type DocumentLook = NonNullable<ReturnType<typeof useDocumentLook>>;

/** A figure of a summary: an amount of money or a number of things. */
export interface ReportFigure {
  label: TextKey;
  /**
   * The figures made here set either an amount or a count, not both.
   */
  amount?: number;
  count?: number;
  /** Who or what has the figure. */
  leader?: { heading: TextKey; id: string; title: string };
}

/** What the reports on customers, invoices and sales differ in. */
export interface ReportKind<Summary, Row> {
  title: TextKey;
  getSummary: (companyId: string, fromDate: number) => Reply<Summary>;
  /**
   * Fields may be missing, since the screen passes an empty object when the reply has no data. An
   * empty list means that there is nothing to show.
   */
  figuresOf: (summary: Partial<Summary>) => ReportFigure[];
  /** Stands in the place of a summary in which nobody leads. */
  noData?: TextKey;
  /**
   * Set where the id of a leader is that of a customer; sales leave it out.
   */
  leadersAreCustomers?: boolean;

  historyRoute: keyof ReportRoutes;
  historyTitle: TextKey;
  /** What narrows the history beside its dates. */
  narrowedBy: 'settlement' | 'customer';
  /**
   * Pages count from 0, while totalPages is a number of pages, so the last page is totalPages - 1.
   */
  getHistory: (companyId: string, filter: HistoryFilter, page: number) => Reply<{ items: Row[]; totalPages: number }>;
  drawPage: (rows: readonly Row[], look: DocumentLook, filter: HistoryFilter) => string;

  /**
   * The reply carries the id of a report still to be waited for, not the spreadsheet itself.
   */
  startExport: (companyId: string, request: api.ReportExportRequest) => Reply<{ id: string }>;
  exportTitle: TextKey;
}

/**
 * Both fields are optional because a summary can hold an empty object where nobody leads.
 */
interface Leader {
  id?: string;
  title?: string;
}

/** Without an id there is no leader. */
const leaderFigure = (heading: TextKey, leader: Leader | undefined, figure: ReportFigure): ReportFigure[] =>
  leader?.id ? [{ ...figure, leader: { heading, id: leader.id, title: leader.title ?? '' } }] : [];

/**
 * Unset parts are left out: a first day with 'NOT_SETTLED' gives just fromDate and
 * notSettled=true.
 */
const queryOf = (filter: HistoryFilter) => createFilterString(questionOf(filter), {});

export const customerReport: ReportKind<api.CustomerReportSummary, api.CustomerReportRow> = {
  title: 'CUSTOMERS_REPORT',
  getSummary: api.getCustomersReportSummary,
  // Each leader adds one figure or none, so the order stays fixed while gaps close up. The amounts
  // are read before leaderFigure checks the id, hence the optional access and the 0.
  figuresOf: ({ topBuyerOfWeek: buyer, topPayer: payer, topDeptor: debtor }) => [
    ...leaderFigure('BEST_CUSTOMER', buyer, { label: 'TOTAL_PURCHASE', amount: buyer?.totalPrice ?? 0 }),
    ...leaderFigure('MOST_PAID_CUSTOMER', payer, { label: 'TOTAL_PAID', amount: payer?.totalPaid ?? 0 }),
    ...leaderFigure('MOST_DEBT_CUSTOMER', debtor, { label: 'REMAINING_DEBT', amount: debtor?.totalRemaining ?? 0 }),
  ],
  noData: 'NO_CUSTOMER_REPORT_DATA_AVAILABLE',
  leadersAreCustomers: true,
  historyRoute: 'CustomerReportHistoryScreen',
  historyTitle: 'ADVANCED_CUSTOMER_REPORT',
  narrowedBy: 'settlement',
  getHistory: (companyId, filter, page) => api.getCustomersReportHistory(companyId, queryOf(filter), page),
  // Labels are looked up at each drawing rather than once at import, when the language could still
  // change.
  drawPage: (rows, { settings, language, font, business }, filter) =>
    CustomerReportHtml(rows, labelsOf(...CUSTOMER_PAGE_TEXTS), settings, language, font, business, filter),
  startExport: api.exportCustomersReportHistory,
  exportTitle: 'GENERATING_CUSTOMER_REPORT',
};

/**
 * `satisfies` checks the shape but keeps the precise types, so the object can be spread into both
 * kinds below. It has no summary members, so `never` can stand for the summary type.
 */
const invoicePages = {
  narrowedBy: 'customer',
  drawPage: (rows, { settings, language, font, business }, filter) =>
    InvoiceReportHtml(rows, labelsOf(...INVOICE_PAGE_TEXTS), settings, language, font, business, filter),
} satisfies Partial<ReportKind<never, api.InvoiceReportRow>>;

export const invoiceReport: ReportKind<api.InvoiceReportSummary, api.InvoiceReportRow> = {
  ...invoicePages,
  title: 'INVOICE_REPORT',
  getSummary: api.getInvoiceReportSummary,
  // Missing totals count as 0, so the four figures are there even for an empty summary and no
  // noData text is needed.
  figuresOf: ({ totalPrice = 0, totalPaid = 0, totalRemained = 0, totalCount = 0 }) => [
    { label: 'INVOICE_TOTAL_PRICE', amount: totalPrice },
    { label: 'INVOICE_TOTAL_PAID', amount: totalPaid },
    { label: 'INVOICE_TOTAL_REMAINING', amount: totalRemained },
    { label: 'INVOICE_TOTAL_COUNT', count: totalCount },
  ],
  historyRoute: 'InvoiceReportHistoryScreen',
  historyTitle: 'ADVANCED_INVOICE_REPORT',
  getHistory: (companyId, filter, page) => api.getInvoiceReportHistory(companyId, queryOf(filter), page),
  startExport: api.exportInvoiceReportHistory,
  exportTitle: 'GENERATING_INVOICE_REPORT',
};

export const salesReport: ReportKind<api.SalesReportSummary, api.InvoiceReportRow> = {
  ...invoicePages,
  title: 'SALES_REPORT',
  getSummary: api.getSalesReportSummary,
  // Sales are ranked by number sold, so these figures carry a count and not an amount.
  figuresOf: ({ top, less, mostGrowth }) => [
    ...leaderFigure('TOP_SELLING_ITEM', top, { label: 'TOTAL_SALE', count: top?.count ?? 0 }),
    ...leaderFigure('LEAST_SELLING_ITEM', less, { label: 'TOTAL_SALE', count: less?.count ?? 0 }),
    ...leaderFigure('MOST_GROWTH_SELLING_ITEM', mostGrowth, { label: 'TOTAL_SALE', count: mostGrowth?.count ?? 0 }),
  ],
  noData: 'NO_SALES_REPORT_DATA_AVAILABLE',
  historyRoute: 'SalesReportHistoryScreen',
  historyTitle: 'ADVANCED_SALES_REPORT',
  // This request takes an object instead of a query string, and an open last day stays null in it.
  // The 0 satisfies the type: the history screen doesn't ask before a first day is chosen. An
  // empty customerId becomes undefined, so that it doesn't narrow the sales.
  getHistory: (companyId, { fromDate, toDate, customerId }, page) =>
    api.getSalesReportHistory(
      companyId,
      { fromDate: fromDate ?? 0, toDate, customerId: customerId || undefined },
      page,
    ),
  startExport: api.exportSalesReportHistory,
  exportTitle: 'GENERATING_SALES_REPORT',
};
