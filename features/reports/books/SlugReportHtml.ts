import type { TafsilBalance } from '@/api/accountingReports';
import type { DocumentLanguage, NumberLook } from '@/features/reports/documents/figures';
import { plainCell } from '@/features/reports/documents/frame';
import { accountReport, accountReportLabels } from './accountReport';
import { renderName, TAFSIL_TYPES, type TafsilType } from './detailAccounts';

export const slugReportLabels = [
  ...accountReportLabels,
  ...TAFSIL_TYPES.map(({ title }) => title),
  'TAFSILI_REPORT',
  'IN_PERIOD',
] as const;

type SlugReportTexts = Record<(typeof slugReportLabels)[number], string>;

type SlugReportInputs = [
  rows: readonly TafsilBalance[],
  labels: SlugReportTexts,
  flowDebit: number,
  flowCredit: number,
  remainingDebit: number,
  remainingCredit: number,
  settings: NumberLook,
  language: DocumentLanguage,
  font: string,
  kind: TafsilType,
  business: { name: string },
  from: number | null,
  to: number | null,
  searchText: string,
];

const slugReport = (
  isTwoCols: boolean,
  ...[
    rows,
    labels,
    flowDebit,
    flowCredit,
    remainingDebit,
    remainingCredit,
    settings,
    language,
    font,
    kind,
    business,
    from,
    to,
    searchText,
  ]: SlugReportInputs
) =>
  accountReport({
    isTwoCols,
    labels,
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
    totals: [flowDebit, flowCredit, remainingDebit, remainingCredit],
    settings,
    language,
    font,
    business,
    from,
    to,
  });

/** The accounts of a register with what is left on each. */
export const SlugReportTwoColHtml = (...inputs: SlugReportInputs) => slugReport(true, ...inputs);

/** The accounts of a register with what has moved on each, and what is left. */
export const SlugReportFourColHtml = (...inputs: SlugReportInputs) => slugReport(false, ...inputs);
