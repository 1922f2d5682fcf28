import type { TrialBalanceNode } from '@/api/accountingReports';
import { html } from '@/features/reports/documents/html';
import { accountReport, accountReportLabels } from './accountReport';
import { amountsOf, reportLevels, rowsOfLevel, type ReportLevel } from './trialBalanceRows';

/** What is left out of a trial balance, by the names that the server has for it. */
export interface TrialBalanceFilters {
  excludeOpenningBalance: boolean;
  excludeClosingTemporaryBalance: boolean;
  excludeClosingBalance: boolean;
}

export const trialBalanceLabels = [
  ...accountReportLabels,
  ...reportLevels,
  'INCLUDE_OPENING_BALANCE',
  'INCLUDE_CLOSING_TEMPORARY_BALANCE',
  'INCLUDE_CLOSING_BALANCE',
  'FLOW',
  'TRIAL_BALANCE',
] as const;

type TrialBalanceTexts = Record<(typeof trialBalanceLabels)[number], string>;

/** What the report includes, a line for each. */
const getReportDescription = (labels: TrialBalanceTexts, filters: TrialBalanceFilters | undefined) =>
  [
    !filters?.excludeOpenningBalance && labels.INCLUDE_OPENING_BALANCE,
    !filters?.excludeClosingTemporaryBalance && labels.INCLUDE_CLOSING_TEMPORARY_BALANCE,
    !filters?.excludeClosingBalance && labels.INCLUDE_CLOSING_BALANCE,
  ].map((line) => line && html`${line}<br />`);

/** The heading of a general type without accounts at this level. */
const emptyStrip = { text: '' };

/** A trial balance, from general types whose names are in the words of the business. */
export const [TrialBalanceTwoColHtml, TrialBalanceFourColHtml] = accountReport(
  (
    generalTypes: readonly TrialBalanceNode[] | undefined,
    labels: TrialBalanceTexts,
    settings,
    level: ReportLevel,
    filters: TrialBalanceFilters | undefined,
  ) => ({
    title: labels[level],
    report: labels.TRIAL_BALANCE,
    description: getReportDescription(labels, filters),
    flowTitle: labels.FLOW,
    widths: [50],
    parts: (generalTypes ?? []).map((generalType) => {
      const rows = rowsOfLevel([generalType], level);
      if (rows.length === 0) return [{ about: [''], amounts: [emptyStrip, emptyStrip, emptyStrip, emptyStrip] }];
      const dash = level === 'GENERAL_TYPE_LEVEL' ? '-' : '- ';
      return rows.map((node) => ({ about: [`${node.slug}${dash}${node.name}`], amounts: amountsOf(node, settings) }));
    }),
  }),
);
