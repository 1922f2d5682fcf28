import { compareStructural } from 'mobx';
import type { AccountLevels, PostingRole, ResolvedPostingPaths } from '@/api/chartOfAccounts';
import type { CompanyOwner } from '@/api/registers';
import type { VoucherItem } from '@/api/vouchers';
import { layChanges } from '@/core/request/layChanges';
import type { AccountSide } from '@/core/stores/types';
import type { TextKey } from '@/core/texts/tables';
import { slugsOf } from '@/features/accounting/shared/coaTree';
import {
  getOpeningOwnerEquityPath,
  getOpeningRetainedEarningsPath,
  voucherPathBase,
  voucherPathMatches,
} from '@/features/accounting/shared/postingPaths';
import { countsInRials } from '@/ui/amounts/businessCurrency';
import { fixRounding } from '@/ui/amounts/fixRounding';

/** Nothing while they are being loaded. */
type Paths = ResolvedPostingPaths | null | undefined;

/** The records that the codes of a kind's lines name. */
export type OpeningRecords = 'BANK' | 'CASH' | 'PETTY_CASH' | 'ITEM' | 'CUSTOMER' | 'RECEIVED_CHECK' | 'ISSUED_CHECK';

interface OpeningKindFacts {
  title: TextKey;
  section: 'assets' | 'liabilities' | 'equity';
  /** The side on which its accounts grow. */
  side: AccountSide;
  /** Nothing for a kind that is a single amount. */
  records?: OpeningRecords;
  pathOf: (resolved: Paths) => AccountLevels;
}

/** The role's account in this business, else the built-in one. */
const pathBy = (role: PostingRole, builtIn: string) => {
  const [generalType, subsidiaryType, detailedType, accountSlug] = builtIn.split('/');
  return (resolved: Paths) =>
    toTexts(voucherPathBase(resolved, role, { generalType, subsidiaryType, detailedType, accountSlug }));
};

function toTexts(path: AccountLevels): AccountLevels {
  const [generalType, subsidiaryType, detailedType, accountSlug] = slugsOf(path);
  return { generalType, subsidiaryType, detailedType, accountSlug };
}

const asset = { section: 'assets', side: 'DEBIT' } as const;
const liability = { section: 'liabilities', side: 'CREDIT' } as const;
const equity = { section: 'equity', side: 'CREDIT' } as const;

/** The rows of an opening balance, in their order. */
export const openingKinds = {
  bank: { ...asset, title: 'BANKS', records: 'BANK', pathOf: pathBy('PAYMENT_BANK', '1/1000/1100/1102') },
  cash: { ...asset, title: 'CASH', records: 'CASH', pathOf: pathBy('PAYMENT_CASH_MAIN', '1/1000/1100/1101') },
  petty: {
    ...asset,
    title: 'PETTY_CASH',
    records: 'PETTY_CASH',
    pathOf: pathBy('PAYMENT_PETTY_CASH', '1/1000/1100/1103'),
  },
  inventory: { ...asset, title: 'INVENTORY', records: 'ITEM', pathOf: pathBy('OPENING_INVENTORY', '1/1000/1300/1301') },
  ar: {
    ...asset,
    title: 'ACCOUNTS_RECEIVABLE',
    records: 'CUSTOMER',
    pathOf: pathBy('INVOICE_ACCOUNTS_RECEIVABLE', '1/1000/1200/1201'),
  },
  notesReceivable: {
    ...asset,
    title: 'NOTES_RECEIVABLE',
    records: 'RECEIVED_CHECK',
    pathOf: pathBy('PAYMENT_CHECK', '1/1000/1200/1202'),
  },
  otherAsset: { ...asset, title: 'OTHER_CURRENT_ASSETS', pathOf: pathBy('OPENING_OTHER_ASSET', '1/1000/1500/1501') },
  ap: {
    ...liability,
    title: 'ACCOUNTS_PAYABLE',
    records: 'CUSTOMER',
    pathOf: pathBy('PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE', '2/3000/3100/3101'),
  },
  notesPayable: {
    ...liability,
    title: 'NOTES_PAYABLE',
    records: 'ISSUED_CHECK',
    pathOf: pathBy('OPENING_CHECK_ISSUED', '2/3000/3100/3102'),
  },
  owner: { ...equity, title: 'OWNER_S_EQUITY', pathOf: getOpeningOwnerEquityPath },
  retained: { ...equity, title: 'RETAINED_EARNINGS', pathOf: getOpeningRetainedEarningsPath },
} satisfies Record<string, OpeningKindFacts>;

export type OpeningKind = keyof typeof openingKinds;

/** The lines on one account with their sums. */
export interface PathLinesSummary {
  items: VoucherItem[];
  debitSum: number;
  creditSum: number;
}

/** Amounts are reckoned in whole hundredths, as the books keep them. */
const exact = (amount: number | string | null | undefined) => fixRounding(amount, 2);

export const summaryOf = (items: VoucherItem[]): PathLinesSummary => ({
  items,
  debitSum: exact(items.reduce((sum, { debitAmount }) => sum + exact(debitAmount), 0)),
  creditSum: exact(items.reduce((sum, { creditAmount }) => sum + exact(creditAmount), 0)),
});

export const linesOnPath = (lines: readonly VoucherItem[], path: AccountLevels): PathLinesSummary =>
  summaryOf(lines.filter((line) => voucherPathMatches(line, path)));

/** Above 0 when more stands on this side. */
export const balanceOn = (side: AccountSide, { debitSum, creditSum }: Omit<PathLinesSummary, 'items'>): number =>
  exact(side === 'DEBIT' ? debitSum - creditSum : creditSum - debitSum);

const generalTypes: Record<string, OpeningKindFacts['section'] | undefined> = {
  ...{ 1: 'assets', 2: 'liabilities' },
  ...{ 3: 'equity', 4: 'equity', 5: 'equity', 6: 'equity' },
};

/** Groups of accounts that the business has added belong to the section of their side. */
const sectionOf = ({ generalType, defaultDebitCredit }: VoucherItem) =>
  generalTypes[generalType] ?? (defaultDebitCredit === 'DEBIT' ? 'assets' : 'equity');

export const openingTotal = (lines: readonly VoucherItem[], section: OpeningKindFacts['section']): number =>
  balanceOn(section === 'assets' ? 'DEBIT' : 'CREDIT', summaryOf(lines.filter((line) => sectionOf(line) === section)));

/** The part of a section's total that none of its rows shows, such as VAT from the year before. */
export const balanceBesideKinds = (
  lines: readonly VoucherItem[],
  section: OpeningKindFacts['section'],
  resolved: Paths,
): number => {
  const paths = Object.values(openingKinds).map(({ pathOf }) => pathOf(resolved));
  return openingTotal(
    lines.filter((line) => !paths.some((path) => voucherPathMatches(line, path))),
    section,
  );
};

/** Each owner's part of an amount. The last one takes what rounding leaves. */
function shareOut(amount: number, owners: readonly Pick<CompanyOwner, 'percent'>[], places: number): number[] {
  if (owners.length === 0 && amount !== 0) throw new Error('There is no owner to take the equity');
  let left = amount;
  return owners.map(({ percent }, index) => {
    const share = index === owners.length - 1 ? left : fixRounding(amount * (percent / 100), places);
    left = exact(left - share);
    return share;
  });
}

/**
 * The owners' lines, by which debits equal credits. `lines` has none of them yet, and `retained` is what stands on all
 * accounts but those of assets, liabilities and owners.
 */
export function buildOpeningOwnerEquityLines(
  lines: readonly VoucherItem[],
  owners: readonly Pick<CompanyOwner, 'accCode' | 'percent'>[],
  retained: Omit<PathLinesSummary, 'items'>,
  resolved?: Paths,
  places = 2,
): VoucherItem[] {
  const credits = shareOut(
    exact(openingTotal(lines, 'assets') - openingTotal(lines, 'liabilities') + retained.debitSum),
    owners,
    places,
  );
  const debits = shareOut(retained.creditSum, owners, places);
  return owners.map(({ accCode }, index) => ({
    ...getOpeningOwnerEquityPath(resolved),
    accountSlug2: String(accCode),
    defaultDebitCredit: 'CREDIT',
    creditAmount: credits[index],
    debitAmount: debits[index],
  }));
}

/** What a form holds of one record, or of a kind that is a single amount. */
export interface OpeningRow {
  accCode?: string | number;
  debitAmount: string | number;
  creditAmount: string | number;
}

interface OpeningChange {
  kind: OpeningKind;
  /** The records of the kind, also those without an amount: the lines of all others are removed. */
  rows: readonly OpeningRow[];
  /** `rows` aren't all records of the kind; the lines of the others stay. */
  isPart?: boolean;
  owners: readonly Pick<CompanyOwner, 'accCode' | 'percent'>[];
  resolved?: Paths;
}

/** The opening balance once a form has been saved: its own lines are new, and the owners' follow from them. */
export function replaceOpeningLines(
  lines: readonly VoucherItem[],
  { kind, rows, isPart, owners, resolved }: OpeningChange,
): VoucherItem[] {
  const { pathOf, side } = openingKinds[kind];
  const path = pathOf(resolved);
  const codeOf = (code: string | number | undefined | null) => String(code ?? '');
  // If another kind uses the same account, only the lines of these records count as this kind's.
  const isShared = Object.entries(openingKinds).some(
    ([name, other]) => name !== kind && voucherPathMatches(other.pathOf(resolved), path),
  );
  const codes = new Set(rows.map(({ accCode }) => codeOf(accCode)));
  const isOwn = (line: VoucherItem) =>
    voucherPathMatches(line, path) && ((!isShared && !isPart) || codes.has(codeOf(line.accountSlug2)));
  const kept = lines.filter((line) => !isOwn(line));
  const written = rows
    .map(({ accCode, debitAmount, creditAmount }): VoucherItem => ({
      ...path,
      defaultDebitCredit: side,
      ...(accCode !== undefined && { accountSlug2: String(accCode) }),
      debitAmount: exact(debitAmount),
      creditAmount: exact(creditAmount),
    }))
    .filter((line) => line.debitAmount || line.creditAmount);
  return withOwnerLines([...kept, ...written], owners, resolved);
}

/** The opening balance with owners' lines that follow from all others. */
export function withOwnerLines(
  all: readonly VoucherItem[],
  owners: OpeningChange['owners'],
  resolved: Paths,
): VoucherItem[] {
  const ownerPath = getOpeningOwnerEquityPath(resolved);
  const lines = all.filter((line) => !voucherPathMatches(line, ownerPath));
  const retained = summaryOf(lines.filter((line) => sectionOf(line) === 'equity'));
  // Rials aren't divided.
  const places = countsInRials() ? 0 : 2;
  return [...lines, ...buildOpeningOwnerEquityLines(lines, owners, retained, resolved, places)];
}

const accountOf = (line: VoucherItem) => [...slugsOf(line), line.accountSlug2 ?? ''].join('/');

/** The two sums of each account, by its codes. */
function sumsByAccount(lines: readonly VoucherItem[]) {
  const sums: Record<string, Omit<PathLinesSummary, 'items'> | undefined> = {};
  for (const line of lines) {
    const { debitSum = 0, creditSum = 0 } = sums[accountOf(line)] ?? {};
    const { debitSum: debit, creditSum: credit } = summaryOf([line]);
    if (debit || credit)
      sums[accountOf(line)] = { debitSum: exact(debitSum + debit), creditSum: exact(creditSum + credit) };
  }
  return sums;
}

export const isSameOpening = (one: readonly VoucherItem[], other: readonly VoucherItem[]) =>
  compareStructural(sumsByAccount(one), sumsByAccount(other));

/** Lays this user's changes over the newest opening balance, as colleagues may have changed it meanwhile. */
export function layOpeningChanges(
  newest: readonly VoucherItem[],
  { begunWith, voucherItems }: { begunWith: readonly VoucherItem[]; voucherItems: readonly VoucherItem[] },
  { owners, resolved }: Pick<OpeningChange, 'owners' | 'resolved'>,
): VoucherItem[] {
  const sums = layChanges(sumsByAccount(newest), sumsByAccount(begunWith), sumsByAccount(voucherItems));
  const lines = new Map([...newest, ...voucherItems].map((line) => [accountOf(line), line]));
  const merged = [...lines].flatMap(([account, line]) => {
    const { debitSum: debitAmount, creditSum: creditAmount } = sums[account] ?? {};
    return debitAmount || creditAmount ? [{ ...line, debitAmount, creditAmount }] : [];
  });
  return withOwnerLines(merged, owners, resolved);
}
