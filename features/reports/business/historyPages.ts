/*
 * Builds the printable HTML of a report history, one function for customers and one for invoices.
 * Each writes the period of the filter into the head and describes its columns for recordTable,
 * and page() joins both into a document. The lists of text keys set which labels a caller must
 * supply, and amount() makes the money columns of both.
 */
import type { CustomerReportRow, InvoiceReportRow } from '@/api/businessReports';
import {
  getStyledAmount,
  handleDate,
  type DocumentLanguage,
  type NumberLook,
} from '@/features/reports/documents/figures';
import { page, recordTable } from '@/features/reports/documents/frame';
import { html } from '@/features/reports/documents/html';
import { formatDate } from '@/ui/dates/dates';
import type { HistoryFilter } from './historyFilter';

/**
 * The literal types kept by `as const` make Texts demand exactly these labels. The last two are
 * also values of the filter's type, which lets the page look up labels[type].
 */
export const CUSTOMER_PAGE_TEXTS = [
  'CUSTOMERS_REPORT',
  'displayName',
  'TOTAL_PURCHASE',
  'TOTAL_PAID',
  'REMAINING_DEBT',
  'SETTLED',
  'NOT_SETTLED',
] as const;

/**
 * After the title the keys follow the order of the columns, which the tests rely on.
 */
export const INVOICE_PAGE_TEXTS = [
  'INVOICE_REPORT',
  'invoiceNumber',
  'createDate',
  'INVOICE_TOTAL_PRICE',
  'INVOICE_TOTAL_PAID',
  'INVOICE_TOTAL_REMAINING',
  'CUSTOMER',
] as const;

type Texts<Keys extends readonly string[]> = Record<Keys[number], string>;

/** A page of customers with what they have bought, paid and still owe. */
export function CustomerReportHtml(
  rows: readonly CustomerReportRow[],
  labels: Texts<typeof CUSTOMER_PAGE_TEXTS>,
  settings: NumberLook,
  language: DocumentLanguage,
  font: string,
  business: { name: string },
  { fromDate, toDate, type }: Pick<HistoryFilter, 'fromDate' | 'toDate' | 'type'>,
): string {
  // An open end leaves the dash standing, as in 'Mar 21 2026 - '.
  const period = `${handleDate(fromDate, language)} - ${handleDate(toDate, language)}`;
  // With type 'ALL' the end of the head is false and nothing is written there; otherwise the type
  // is itself the key of its label.
  return page(
    language,
    font,
    {
      name: business.name,
      title: labels.CUSTOMERS_REPORT,
      start: html`<p>${period}</p>`,
      end: type !== 'ALL' && html`<p>${labels[type]}</p>`,
      isClosed: true,
    },
    recordTable(
      [
        { title: labels.displayName, text: ({ title }) => title },
        amount(labels.TOTAL_PURCHASE, 'totalPrice', settings),
        amount(labels.TOTAL_PAID, 'totalPaid', settings),
        amount(labels.REMAINING_DEBT, 'totalRemaining', settings),
      ],
      rows,
    ),
    'plain',
  );
}

/** A page of invoices, also of those that a report on sales is about. */
export function InvoiceReportHtml(
  rows: readonly InvoiceReportRow[],
  labels: Texts<typeof INVOICE_PAGE_TEXTS>,
  settings: NumberLook,
  language: DocumentLanguage,
  font: string,
  business: { name: string },
  { fromDate, toDate }: Pick<HistoryFilter, 'fromDate' | 'toDate'>,
): string {
  // Dates are all digits here, year first in Persian: 1405/01/01 against 03/21/2026.
  const dateOf = (date: number | null) =>
    formatDate(date, language.lang === 'fa' ? 'YYYY/MM/DD' : 'MM/DD/YYYY', { language: language.lang });
  // A missing date is dropped before joining, so a history without a last day shows one date and
  // no dash.
  const period = [fromDate, toDate].filter(Boolean).map(dateOf).join(' - ');
  return page(
    language,
    font,
    { name: business.name, title: labels.INVOICE_REPORT, children: html`<p>${period}</p>`, isClosed: true },
    recordTable(
      [
        { title: labels.invoiceNumber, text: ({ invoiceNumber }) => invoiceNumber },
        { title: labels.createDate, text: ({ createDate }) => dateOf(createDate) },
        amount(labels.INVOICE_TOTAL_PRICE, 'totalPrice', settings),
        amount(labels.INVOICE_TOTAL_PAID, 'totalPaid', settings),
        amount(labels.INVOICE_TOTAL_REMAINING, 'totalRemained', settings),
        { title: labels.CUSTOMER, text: ({ customerInfo }) => customerInfo?.title },
      ],
      rows,
    ),
    'plain',
  );
}

/**
 * The field is a type parameter because the rows name their remainder differently, totalRemaining
 * for customers and totalRemained for invoices; a wrong name doesn't compile.
 */
const amount = <Field extends string>(title: string, field: Field, settings: NumberLook) => ({
  title,
  // With two decimal places -765.5 becomes (765.50), and a missing amount is written as zero.
  text: (row: Record<Field, number>) => getStyledAmount(row[field], settings),
  isAmount: true,
});
