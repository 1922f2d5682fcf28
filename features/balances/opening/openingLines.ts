import { compareStructural } from 'mobx';
import type { AccountLevels, CoaNode, PostingRole, ResolvedPostingPaths } from '@/api/chartOfAccounts';
import type { CompanyOwner } from '@/api/registers';
import type { VoucherItem } from '@/api/vouchers';
import { layChanges } from '@/core/request/layChanges';
import type { AccountSide, AccountType } from '@/core/stores/types';
import type { TextKey } from '@/core/texts/tables';
import { accountsIn, slugsOf } from '@/features/accounting/shared/coaTree';
import {
  getOpeningOwnerEquityPath,
  getOpeningRetainedEarningsPath,
  voucherPathBase,
} from '@/features/accounting/shared/postingPaths';
import { countsInRials } from '@/ui/amounts/businessCurrency';
import { fixRounding } from '@/ui/amounts/fixRounding';

/** Nothing while they are being loaded. */
type Paths = ResolvedPostingPaths | null | undefined;

/** Where a year's opening balance can stand. */
export interface OpeningAccounts {
  chart: readonly CoaNode[];
  /** Where new lines go: those that are there may stand on other accounts of their kind. */
  resolved: Paths;
}

/** The records that the codes of a kind's lines name. */
export type OpeningRecords = 'BANK' | 'CASH' | 'PETTY_CASH' | 'ITEM' | 'CUSTOMER' | 'RECEIVED_CHECK' | 'ISSUED_CHECK';

interface OpeningKindFacts {
  title: TextKey;
  section: 'assets' | 'liabilities' | 'equity';
  /** The side on which its accounts grow. */
  side: AccountSide;
  /** Nothing for a kind that is a single amount. */
  records?: OpeningRecords;
  /** The type of the accounts that hold its records. */
  accountType?: AccountType;
  pathOf: (resolved: Paths) => AccountLevels;
}

/** The role's account in this business, else the built-in one. */
const pathBy = (role: PostingRole, builtIn: string) => {
  const [generalType, subsidiaryType, detailedType, accountSlug] = builtIn.split('/');
  return (resolved: Paths) =>
    levelsOf(voucherPathBase(resolved, role, { generalType, subsidiaryType, detailedType, accountSlug }));
};

function levelsOf(path: AccountLevels): AccountLevels {
  const [generalType, subsidiaryType, detailedType, accountSlug] = slugsOf(path);
  return { generalType, subsidiaryType, detailedType, accountSlug };
}

const asset = { section: 'assets', side: 'DEBIT' } as const;
const liability = { section: 'liabilities', side: 'CREDIT' } as const;
const equity = { section: 'equity', side: 'CREDIT' } as const;

/** The rows of an opening balance, in their order. */
export const openingKinds = {
  bank: {
    ...asset,
    title: 'BANKS',
    records: 'BANK',
    accountType: 'BANK',
    pathOf: pathBy('PAYMENT_BANK', '1/1000/1100/1102'),
  },
  cash: {
    ...asset,
    title: 'CASH',
    records: 'CASH',
    accountType: 'CASH',
    pathOf: pathBy('PAYMENT_CASH_MAIN', '1/1000/1100/1101'),
  },
  petty: {
    ...asset,
    title: 'PETTY_CASH',
    records: 'PETTY_CASH',
    accountType: 'PETTY_CASH',
    pathOf: pathBy('PAYMENT_PETTY_CASH', '1/1000/1100/1103'),
  },
  inventory: {
    ...asset,
    title: 'INVENTORY',
    records: 'ITEM',
    accountType: 'ITEM',
    pathOf: pathBy('OPENING_INVENTORY', '1/1000/1300/1301'),
  },
  ar: {
    ...asset,
    title: 'ACCOUNTS_RECEIVABLE',
    records: 'CUSTOMER',
    accountType: 'CUSTOMER',
    pathOf: pathBy('INVOICE_ACCOUNTS_RECEIVABLE', '1/1000/1200/1201'),
  },
  notesReceivable: {
    ...asset,
    title: 'NOTES_RECEIVABLE',
    records: 'RECEIVED_CHECK',
    accountType: 'CHECK',
    pathOf: pathBy('PAYMENT_CHECK', '1/1000/1200/1202'),
  },
  otherAsset: { ...asset, title: 'OTHER_CURRENT_ASSETS', pathOf: pathBy('OPENING_OTHER_ASSET', '1/1000/1500/1501') },
  ap: {
    ...liability,
    title: 'ACCOUNTS_PAYABLE',
    records: 'CUSTOMER',
    accountType: 'CUSTOMER',
    pathOf: pathBy('PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE', '2/3000/3100/3101'),
  },
  notesPayable: {
    ...liability,
    title: 'NOTES_PAYABLE',
    records: 'ISSUED_CHECK',
    accountType: 'CHECK',
    pathOf: pathBy('OPENING_CHECK_ISSUED', '2/3000/3100/3102'),
  },
  owner: { ...equity, title: 'OWNER_S_EQUITY', accountType: 'OWNERS_EQUITY', pathOf: getOpeningOwnerEquityPath },
  retained: { ...equity, title: 'RETAINED_EARNINGS', pathOf: getOpeningRetainedEarningsPath },
} satisfies Record<string, OpeningKindFacts>;

export type OpeningKind = keyof typeof openingKinds;

export const allKinds = Object.keys(openingKinds) as OpeningKind[];

/** Some lines with their sums. */
export interface LinesSummary {
  items: VoucherItem[];
  debitSum: number;
  creditSum: number;
}

/** Amounts are reckoned in whole hundredths, as the books keep them. */
const exact = (amount: number | string | null | undefined) => fixRounding(amount, 2);

export const summaryOf = (items: VoucherItem[]): LinesSummary => ({
  items,
  debitSum: exact(items.reduce((sum, { debitAmount }) => sum + exact(debitAmount), 0)),
  creditSum: exact(items.reduce((sum, { creditAmount }) => sum + exact(creditAmount), 0)),
});

/** Above 0 when more stands on this side. */
export const balanceOn = (side: AccountSide, { debitSum, creditSum }: Omit<LinesSummary, 'items'>): number =>
  exact(side === 'DEBIT' ? debitSum - creditSum : creditSum - debitSum);

const generalTypes: Record<string, OpeningKindFacts['section'] | undefined> = {
  ...{ 1: 'assets', 2: 'liabilities' },
  ...{ 3: 'equity', 4: 'equity', 5: 'equity', 6: 'equity' },
};

/** Groups of accounts that the business has added belong to the section of their side. */
const sectionOf = ({ generalType, defaultDebitCredit }: Pick<VoucherItem, 'generalType' | 'defaultDebitCredit'>) =>
  generalTypes[generalType] ?? (defaultDebitCredit === 'DEBIT' ? 'assets' : 'equity');

/** Tells whether a line is one of a kind's: on any account of its type, or on the one where new lines go. */
export function isOfKind(kind: OpeningKind, { chart, resolved }: OpeningAccounts): (line: VoucherItem) => boolean {
  const { accountType, side, section, pathOf }: OpeningKindFacts = openingKinds[kind];
  const ofType = accountsIn(chart).filter(
    ([node, [generalType]]) =>
      node.accountType === accountType &&
      node.debitCredit === side &&
      sectionOf({ generalType, defaultDebitCredit: side }) === section,
  );
  const accounts = new Set([slugsOf(pathOf(resolved)), ...ofType.map(([, slugs]) => slugs)].map(String));
  return (line) => accounts.has(String(slugsOf(line)));
}

export const linesOfKind = (lines: readonly VoucherItem[], kind: OpeningKind, accounts: OpeningAccounts) =>
  summaryOf(lines.filter(isOfKind(kind, accounts)));

export const openingTotal = (lines: readonly VoucherItem[], section: OpeningKindFacts['section']): number =>
  balanceOn(section === 'assets' ? 'DEBIT' : 'CREDIT', summaryOf(lines.filter((line) => sectionOf(line) === section)));

/** What a kind adds to its section. Customers and suppliers may share an account, which stands in one section only. */
export function balanceOfKind(lines: readonly VoucherItem[], kind: OpeningKind, accounts: OpeningAccounts): number {
  const { side, section } = openingKinds[kind];
  const ofSection = lines.filter((line) => sectionOf(line) === section);
  return balanceOn(side, linesOfKind(ofSection, kind, accounts));
}

/** The part of a section's total that none of its rows shows, such as VAT from the year before. */
export const balanceBesideKinds = (
  lines: readonly VoucherItem[],
  section: OpeningKindFacts['section'],
  accounts: OpeningAccounts,
): number => {
  const kinds = allKinds
    .filter((kind) => openingKinds[kind].section === section)
    .map((kind) => isOfKind(kind, accounts));
  return openingTotal(
    lines.filter((line) => !kinds.some((isOwn) => isOwn(line))),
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
  retained: Omit<LinesSummary, 'items'>,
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

const codeOf = (code: string | number | undefined | null) => String(code ?? '');

/** The lines of each record: it may stand on several accounts. */
export function linesByCode(lines: readonly VoucherItem[]): ReadonlyMap<string, VoucherItem[]> {
  const groups = new Map<string, VoucherItem[]>();
  for (const line of lines) {
    const code = codeOf(line.accountSlug2);
    groups.set(code, [...(groups.get(code) ?? []), line]);
  }
  return groups;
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
  accounts: OpeningAccounts;
}

/**
 * The opening balance once a form has been saved: its own lines are new where their amounts are, and the owners' follow from
 * them. What stands on another account of its kind stays there.
 */
export function replaceOpeningLines(
  lines: readonly VoucherItem[],
  { kind, rows, isPart, owners, accounts }: OpeningChange,
): VoucherItem[] {
  const { pathOf, side } = openingKinds[kind];
  const isOfThis = isOfKind(kind, accounts);
  const ofOthers = allKinds.filter((other) => other !== kind).map((other) => isOfKind(other, accounts));
  const codes = new Set(rows.map(({ accCode }) => codeOf(accCode)));
  // If another kind uses the same account, only the lines of these records count as this kind's.
  const isOwn = (line: VoucherItem) =>
    isOfThis(line) &&
    (codes.has(codeOf(line.accountSlug2)) || (!isPart && !ofOthers.some((isOfOther) => isOfOther(line))));
  const own = linesByCode(lines.filter(isOwn));
  const written = rows.flatMap(({ accCode, ...amounts }): VoucherItem[] => {
    const before = own.get(codeOf(accCode)) ?? [];
    const [debitAmount, creditAmount] = [exact(amounts.debitAmount), exact(amounts.creditAmount)];
    const { debitSum, creditSum } = summaryOf(before);
    if (debitSum === debitAmount && creditSum === creditAmount) return before;
    if (!debitAmount && !creditAmount) return [];
    const account = levelsOf(before.at(0) ?? pathOf(accounts.resolved));
    const code = accCode !== undefined && { accountSlug2: String(accCode) };
    return [{ ...account, defaultDebitCredit: side, ...code, debitAmount, creditAmount }];
  });
  return withOwnerLines([...lines.filter((line) => !isOwn(line)), ...written], owners, accounts);
}

/** The opening balance with owners' lines that follow from all others. */
export function withOwnerLines(
  all: readonly VoucherItem[],
  owners: OpeningChange['owners'],
  accounts: OpeningAccounts,
): VoucherItem[] {
  const isOfOwner = isOfKind('owner', accounts);
  const lines = all.filter((line) => !isOfOwner(line));
  const retained = summaryOf(lines.filter((line) => sectionOf(line) === 'equity'));
  // Rials aren't divided.
  const places = countsInRials() ? 0 : 2;
  return [...lines, ...buildOpeningOwnerEquityLines(lines, owners, retained, accounts.resolved, places)];
}

const accountOf = (line: VoucherItem) => [...slugsOf(line), line.accountSlug2 ?? ''].join('/');

/** The two sums of each account, by its codes. */
function sumsByAccount(lines: readonly VoucherItem[]) {
  const sums: Record<string, Omit<LinesSummary, 'items'> | undefined> = {};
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
  { owners, accounts }: Pick<OpeningChange, 'owners' | 'accounts'>,
): VoucherItem[] {
  const sums = layChanges(sumsByAccount(newest), sumsByAccount(begunWith), sumsByAccount(voucherItems));
  const lines = new Map([...newest, ...voucherItems].map((line) => [accountOf(line), line]));
  const merged = [...lines].flatMap(([account, line]) => {
    const { debitSum: debitAmount, creditSum: creditAmount } = sums[account] ?? {};
    return debitAmount || creditAmount ? [{ ...line, debitAmount, creditAmount }] : [];
  });
  return withOwnerLines(merged, owners, accounts);
}
