import type { TrialBalanceNode } from '@/api/accountingReports';
import type { AccountSide } from '@/core/stores/types';
import type { SheetCell } from '@/core/platform/files/sheet';
import { bt } from '@/core/translations/LanguageProvider';
import { childLists, childrenOf } from '@/features/accounting/shared/coaTree';
import type { NumberLook } from '@/features/reports/documents/figures';
import { balanceCells, plainCell, type AmountCell } from '@/features/reports/documents/frame';
import { shownAmounts, roundedSum, type AccountAmounts } from './accountReport';

/** The levels of the chart at which a trial balance can stand, each with what its accounts are called. */
const headings = {
  GENERAL_TYPE_LEVEL: 'GENERAL_TYPE',
  SUBSIDIARY_TYPE_LEVEL: 'SUBSIDIARY_TYPE',
  DETAILED_TYPE_LEVEL: 'DETAILED_TYPE',
  ACCOUNT_SLUG_LEVEL: 'ACCOUNT_SLUG',
} as const;

export type ReportLevel = keyof typeof headings;
export const reportLevels = Object.keys(headings) as ReportLevel[];

export const trialAmountKeys = ['FLOW_DEBIT', 'FLOW_CREDIT', 'REMAINING_DEBIT', 'REMAINING_CREDIT'] as const;

const below = (node: TrialBalanceNode) => childrenOf(node) as TrialBalanceNode[];

/** The same chart with its names in the words of the business. */
export const updateNameProperty = (nodes: readonly TrialBalanceNode[]): TrialBalanceNode[] =>
  nodes.map((node) => {
    const list = childLists.find((name) => node[name]);
    return { ...node, name: bt(node.name), ...(list && { [list]: updateNameProperty(below(node)) }) };
  });

/** The accounts below these nodes, of whichever level, in the order of the chart. */
export const getAllAccountSlugs = (nodes: readonly TrialBalanceNode[]): TrialBalanceNode[] =>
  nodes.flatMap((node) => node.accountSlugs ?? getAllAccountSlugs(below(node)));

/** The nodes of a level below these general types. */
export function rowsOfLevel(generalTypes: readonly TrialBalanceNode[], level: ReportLevel): TrialBalanceNode[] {
  if (level === 'ACCOUNT_SLUG_LEVEL') return getAllAccountSlugs(generalTypes);
  if (level === 'GENERAL_TYPE_LEVEL') return [...generalTypes];
  const subsidiaryTypes = generalTypes.flatMap(below);
  return level === 'SUBSIDIARY_TYPE_LEVEL' ? subsidiaryTypes : subsidiaryTypes.flatMap(below);
}

export const amountsOf = (node: TrialBalanceNode, look: NumberLook): AccountAmounts<AmountCell> => {
  const [debit, credit] = balanceCells(node.currentBalance, node.currentBalanceDebitCredit, look);
  return [plainCell(node.totalDebit, look), plainCell(node.totalCredit, look), debit, credit];
};

/** The sums of the columns. A balance below 0 lessens that of its side, so that both sides come to the same. */
export function totalsOfRows(rows: readonly TrialBalanceNode[]): AccountAmounts<number> {
  const remaining = (side: AccountSide) =>
    roundedSum(rows.filter((row) => row.currentBalanceDebitCredit === side).map((row) => row.currentBalance));
  return [
    roundedSum(rows.map(({ totalDebit }) => totalDebit)),
    roundedSum(rows.map(({ totalCredit }) => totalCredit)),
    remaining('DEBIT'),
    remaining('CREDIT'),
  ];
}

/** The spreadsheet of a level, with all amounts as they are. */
export function trialBalanceSheet(
  generalTypes: readonly TrialBalanceNode[],
  level: ReportLevel,
  isTwoCols: boolean,
): SheetCell[][] {
  return [
    [headings[level], ...shownAmounts(trialAmountKeys, isTwoCols)].map(bt),
    ...rowsOfLevel(generalTypes, level).map((node) => {
      const [debit, credit] = (['DEBIT', 'CREDIT'] as const).map((side) =>
        node.currentBalanceDebitCredit === side ? node.currentBalance : 0,
      );
      return [node.name, ...shownAmounts([node.totalDebit, node.totalCredit, debit, credit], isTwoCols)];
    }),
  ];
}
