import type { TafsilBalance, TafsilKind } from '@/api/accountingReports';
import type { SheetCell } from '@/core/platform/files/sheet';
import { bt } from '@/core/translations/LanguageProvider';
import { shownAmounts, roundedSum, type AccountAmounts } from './accountReport';

/** The registers whose accounts can be listed, in the order in which users choose. */
export const TAFSIL_TYPES = [
  { title: 'PEOPLE', value: 'customers' },
  { title: 'BANK', value: 'banks' },
  { title: 'CASH', value: 'cash' },
  { title: 'PETTY_CASH', value: 'pettyCash' },
  { title: 'CHECK', value: 'check' },
] as const satisfies readonly { title: string; value: TafsilKind }[];

export type TafsilType = (typeof TAFSIL_TYPES)[number];

/** The period and the order of the list, as the server names them. */
export interface TafsilFilters {
  createDateFrom: number | null;
  createDateTo: number | null;
  sortBy: 'createDate' | '_id';
  order: 'desc' | 'asc';
}

export const DEFAULT_TAFSIL_FILTERS: TafsilFilters = {
  createDateFrom: null,
  createDateTo: null,
  sortBy: 'createDate',
  order: 'desc',
};

/** Whose account a row is. Cheques have a code only. */
export function renderName(
  { firstName, lastName, customerDisplayName, accountName, name }: TafsilBalance,
  kind: TafsilKind,
): string {
  if (kind === 'customers') return (firstName && lastName ? `${firstName} ${lastName}` : customerDisplayName) ?? '';
  if (kind === 'banks') return accountName ?? '';
  return kind === 'check' ? '' : (name ?? '');
}

export const totalsOfAccounts = (rows: readonly TafsilBalance[]): AccountAmounts<number> => [
  roundedSum(rows.map(({ totalDebit }) => totalDebit)),
  roundedSum(rows.map(({ totalCredit }) => totalCredit)),
  roundedSum(rows.map(({ balanceDebit }) => Math.abs(balanceDebit))),
  roundedSum(rows.map(({ balanceCredit }) => Math.abs(balanceCredit))),
];

const amountKeys = ['IN_PERIOD_DEBIT', 'IN_PERIOD_CREDIT', 'REMAINING_DEBIT', 'REMAINING_CREDIT'] as const;

/** The spreadsheet, with all amounts as they are. */
export const detailAccountsSheet = (
  rows: readonly TafsilBalance[],
  kind: TafsilKind,
  isTwoCols: boolean,
): SheetCell[][] => [
  ['ACCOUNT_CODE', 'ACCOUNT', ...shownAmounts(amountKeys, isTwoCols)].map(bt),
  ...rows.map((row) => [
    row._id || null,
    renderName(row, kind),
    ...shownAmounts([row.totalDebit, row.totalCredit, row.balanceDebit, row.balanceCredit], isTwoCols),
  ]),
];
