/*
 * Checks the HTML of the customer and invoice pages by parsing it and comparing the text a reader
 * would see. Each case draws a page from fixed rows, dates and labels, and read() reduces it to
 * the paragraphs of the head followed by the table rows.
 */
import { WHOLE_HISTORY, type HistoryFilter } from './historyFilter';
import { CUSTOMER_PAGE_TEXTS, CustomerReportHtml, INVOICE_PAGE_TEXTS, InvoiceReportHtml } from './historyPages';

const settings = { currencyDecimalPlaces: '2', currencyformat: ',.' };
/**
 * The special characters must come out as text, which they do only if the page escapes them.
 */
const business = { name: 'Ann & <Co>' };
const [fa, en] = [
  { lang: 'fa', dir: 'rtl' },
  { lang: 'en', dir: 'ltr' },
];
const fromDate = new Date(2026, 2, 21).getTime();
/**
 * The last millisecond of 31 March, as months count from 0. The range thus ends with 'Mar 31
 * 2026', or 1405/01/11 in the Persian calendar.
 */
const toDate = new Date(2026, 3, 1).getTime() - 1;

/** Every key stands for itself. */
const labels = Object.fromEntries([...CUSTOMER_PAGE_TEXTS, ...INVOICE_PAGE_TEXTS].map((key) => [key, key])) as Record<
  (typeof CUSTOMER_PAGE_TEXTS)[number] | (typeof INVOICE_PAGE_TEXTS)[number],
  string
>;

/** What is read in the page's head, then in each row of its table. */
function read(text: string) {
  const page = new DOMParser().parseFromString(text, 'text/html');
  // Runs of white space are collapsed, so the layout of the template doesn't affect the
  // comparison.
  const textOf = (element: Element) => element.textContent.replaceAll(/\s+/g, ' ').trim();
  return [
    [...page.querySelectorAll('.head p')].map(textOf),
    ...[...page.querySelectorAll('.list tr')].map((row) => [...row.children].map(textOf)),
  ];
}

/**
 * 1234.5 less 2000 leaves -765.5, which the page must show as (765.50). The tags in the name must
 * be read as text, not become an element.
 */
const debtor = { title: '<b>Reza</b>', totalPrice: 1234.5, totalPaid: 2000, totalRemaining: -765.5 };
const invoice = { invoiceNumber: 'A<1', createDate: fromDate, totalPrice: 100, totalPaid: 0, totalRemained: 100 };

// Cases without rows expect the head alone, as an empty list has no heading row either.
test.each<[string, string, string[][]]>([
  [
    'customers, in English, one of them in credit',
    CustomerReportHtml([debtor], labels, settings, en, '', business, { fromDate, toDate, type: 'NOT_SETTLED' }),
    [
      [business.name, 'CUSTOMERS_REPORT', 'Mar 21 2026 - Mar 31 2026', 'NOT_SETTLED'],
      ['displayName', 'TOTAL_PURCHASE', 'TOTAL_PAID', 'REMAINING_DEBT'],
      ['<b>Reza</b>', '1,234.50', '2,000', '(765.50)'],
    ],
  ],
  [
    'no customers since a day',
    CustomerReportHtml([], labels, settings, fa, '', business, { fromDate, toDate: null, type: 'ALL' }),
    [[business.name, 'CUSTOMERS_REPORT', '01 فروردین 1405 -']],
  ],
  [
    'invoices of some days, one without its customer',
    InvoiceReportHtml([invoice], labels, settings, fa, '', business, { fromDate, toDate }),
    [
      [business.name, 'INVOICE_REPORT', '1405/01/01 - 1405/01/11'],
      INVOICE_PAGE_TEXTS.slice(1),
      ['A<1', '1405/01/01', '100', '0', '100', ''],
    ],
  ],
  [
    'invoices since a day, in English',
    InvoiceReportHtml([], labels, settings, en, '', business, { ...WHOLE_HISTORY, fromDate } satisfies HistoryFilter),
    [[business.name, 'INVOICE_REPORT', '03/21/2026']],
  ],
])('a page shows %s', (_, page, expected) => {
  expect(read(page)).toEqual(expected);
});
