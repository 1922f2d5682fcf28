/*
 * Describes the document of detail accounts once, as a function from rows to titles and table
 * parts. accountReport turns that description into two builders, one for two columns of amounts
 * and one for four, which therefore share their wording and order.
 */
import type { TafsilBalance } from '@/api/accountingReports';
import { plainCell } from '@/features/reports/documents/frame';
import { accountReport, accountReportLabels } from './accountReport';
import { renderName, TAFSIL_TYPES, type TafsilType } from './detailAccounts';

/**
 * The titles of the kinds are in the list because the heading looks up `labels[kind.title]`; a
 * kind whose title were missing here would have no text there.
 */
export const slugReportLabels = [
  ...accountReportLabels,
  ...TAFSIL_TYPES.map(({ title }) => title),
  'TAFSILI_REPORT',
  'IN_PERIOD',
] as const;

type SlugReportTexts = Record<(typeof slugReportLabels)[number], string>;

/** The accounts of a register that a search has found. */
export const [SlugReportTwoColHtml, SlugReportFourColHtml] = accountReport(
  (rows: readonly TafsilBalance[], labels: SlugReportTexts, settings, kind: TafsilType, searchText: string) => ({
    title: `${labels.TAFSILI_REPORT} - ${labels[kind.title]}`,
    description: searchText,
    flowTitle: labels.IN_PERIOD,
    widths: [15, 35],
    parts: rows.map((row) => [
      {
        about: [row._id, renderName(row, kind.value)],
        amounts: [
          plainCell(row.totalDebit, settings),
          plainCell(row.totalCredit, settings),
          plainCell(Math.abs(row.balanceDebit), settings),
          plainCell(Math.abs(row.balanceCredit), settings),
        ],
      },
    ]),
  }),
);
