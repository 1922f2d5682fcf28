import type { DocumentLanguage, NumberLook } from '@/features/reports/documents/figures';
import {
  amountTable,
  dateRange,
  page,
  plainCell,
  sideColumns,
  type AmountCell,
  type Head,
} from '@/features/reports/documents/frame';
import { html, type Content } from '@/features/reports/documents/html';

/** What has moved on an account, and what is left on it, each by its sides. Reports of two columns have the latter only. */
export type AccountAmounts<Value> = [flowDebit: Value, flowCredit: Value, debit: Value, credit: Value];

export const shownAmounts = <Value>(amounts: readonly Value[], isTwoCols: boolean): Value[] =>
  amounts.slice(isTwoCols ? 2 : 0);

/** A sum of money, without the noise that adding up fractions leaves. */
export const roundedSum = (amounts: readonly number[]): number =>
  Math.round(amounts.reduce((sum, amount) => sum + amount, 0) * 10_000) / 10_000;

export const accountReportLabels = [
  'REPORT_DESCRIPTION',
  'REPORT_DATE',
  'FINANCIAL_YEAR_START',
  'ACCOUNT',
  'REMAINING',
  'DEBIT',
  'CREDIT',
  'TOTAL',
] as const;

/** `about` has one cell for each column under the accounts' heading. */
interface AccountRow {
  about: Content[];
  amounts: AccountAmounts<AmountCell>;
}

interface Contents extends Pick<Head, 'title' | 'report'> {
  description: Content;
  /** What heads the amounts that have moved. */
  flowTitle: string;
  /** The widths of the columns under the heading of the accounts, in percent. */
  widths: number[];
  /** Rows that stay together. */
  parts: AccountRow[][];
}

type AccountReportTexts = Record<(typeof accountReportLabels)[number], string>;

/**
 * The two documents of a report on accounts: with what is left on them, and with what has moved as well. `contentsOf`
 * tells what is in them, from the inputs that each kind of report has for itself.
 */
export function accountReport<Data, Texts extends AccountReportTexts, Kind, Narrowing>(
  contentsOf: (data: Data, labels: Texts, settings: NumberLook, kind: Kind, narrowing: Narrowing) => Contents,
) {
  const build =
    (isTwoCols: boolean) =>
    (
      data: Data,
      labels: Texts,
      flowDebit: number,
      flowCredit: number,
      remainingDebit: number,
      remainingCredit: number,
      settings: NumberLook,
      language: DocumentLanguage,
      font: string,
      kind: Kind,
      business: { name: string },
      from: number | null,
      to: number | null,
      narrowing: Narrowing,
    ): string => {
      const { title, report, description, flowTitle, widths, parts } = contentsOf(
        data,
        labels,
        settings,
        kind,
        narrowing,
      );
      const totals = [flowDebit, flowCredit, remainingDebit, remainingCredit];
      return page(
        language,
        font,
        {
          name: business.name,
          title,
          report,
          start: html`<p>${labels.REPORT_DESCRIPTION}:</p>
            <div>${description}</div>`,
          end: dateRange(labels, from, to, language),
        },
        amountTable({
          columns: widths.map((width, place) => ({ width, title: place === 0 ? labels.ACCOUNT : undefined })),
          groups: isTwoCols ? [labels.REMAINING] : [flowTitle, labels.REMAINING],
          amounts: sideColumns(labels, isTwoCols ? 1 : 2),
          parts: parts.map((rows) =>
            rows.map(({ about, amounts }) => ({ about, amounts: shownAmounts(amounts, isTwoCols) })),
          ),
          total: {
            about: [labels.TOTAL],
            amounts: shownAmounts(totals, isTwoCols).map((amount) => plainCell(amount, settings)),
          },
        }),
      );
    };
  return [build(true), build(false)] as const;
}
