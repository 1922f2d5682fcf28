import type { AccountPath, CoaNode, DefaultAccount } from '@/api/chartOfAccounts';
import type { AccountingBankAccount } from '@/api/registers';
import type { VoucherItem } from '@/api/vouchers';
import type { AccountSide, AccountType } from '@/core/stores/types';
import { findNode, slugsOf } from './coaTree';

type SubLedgerCode = DefaultAccount['accountSlug2'];

/** A voucher's line while a screen edits it: an empty one has no account yet. */
export interface VoucherLineDraft {
  generalType?: string;
  subsidiaryType?: string;
  detailedType?: string;
  accountSlug?: string;
  accountSlug2?: SubLedgerCode;
  /** The side on which the screen shows the line. The amounts decide what is posted. */
  debitCredit?: AccountSide;
  /** The account's own side. */
  defaultDebitCredit?: AccountSide;
  /** A text key or a text. */
  selectedAccountTitle?: string;
  accountName?: string;
  accountType?: AccountType;
}

type Path = Partial<AccountPath> & Pick<VoucherLineDraft, 'debitCredit' | 'defaultDebitCredit'>;
type TitleOf = (line: VoucherLineDraft) => string;

/** The name of a line's account in the chart, to be translated; empty when the chart doesn't have it. */
export const accountNameOf = (line: VoucherLineDraft | VoucherItem, coaJson: readonly CoaNode[]): string =>
  findNode(coaJson, slugsOf(line as AccountPath))?.name ?? '';

const levelsOf = (path: Partial<AccountPath>) => ({
  generalType: path.generalType ?? '',
  subsidiaryType: path.subsidiaryType ?? '',
  detailedType: path.detailedType ?? '',
  accountSlug: path.accountSlug ?? '',
});

export function pathToVoucherItem(
  path: Path | null | undefined,
  { getAccountName, debitCredit }: { getAccountName?: TitleOf; debitCredit?: AccountSide } = {},
): VoucherLineDraft {
  if (!path) return {};
  const side = debitCredit ?? path.debitCredit ?? path.defaultDebitCredit ?? 'DEBIT';
  const line: VoucherLineDraft = {
    ...levelsOf(path),
    accountSlug2: path.accountSlug2 ?? '',
    debitCredit: side,
    defaultDebitCredit: path.defaultDebitCredit ?? side,
  };
  return getAccountName ? { ...line, selectedAccountTitle: getAccountName(line) } : line;
}

/** The line of one bank account, below the account that the path leads to. */
export function buildBankVoucherItemFromPath(
  path: Path | null | undefined,
  bank: Partial<AccountingBankAccount> | null | undefined,
  titleOf: TitleOf | undefined,
): VoucherLineDraft | null {
  if (!bank?._id || !titleOf) return null;
  const accountSlug2 = bank.accCode ?? path?.accountSlug2;
  return {
    ...pathToVoucherItem(path),
    accountSlug2,
    selectedAccountTitle: bank.accountName || titleOf({ ...path, accountSlug2 }),
  };
}

/** A default account as it is received, or a line that was made of one. */
type Default = (Partial<DefaultAccount> & VoucherLineDraft) | null | undefined;

export function expenseDefaultFromToVoucherItem(account: Default): VoucherLineDraft {
  if (!account) return {};
  const { accountSlug2 = null } = account;
  const recordName = typeof accountSlug2 === 'object' ? accountSlug2?.name : '';
  return {
    ...account,
    ...levelsOf(account as Partial<AccountPath>),
    accountSlug2,
    debitCredit: 'DEBIT',
    defaultDebitCredit: account.debitCredit,
    selectedAccountTitle: recordName || account.accountName || '',
  };
}

export function expenseDefaultToToVoucherItem(account: Default): VoucherLineDraft {
  if (!account) return {};
  return {
    ...account,
    ...levelsOf(account as Partial<AccountPath>),
    accountSlug2: null,
    debitCredit: 'CREDIT',
    defaultDebitCredit: account.debitCredit,
    selectedAccountTitle: account.selectedAccountTitle ?? account.accountName,
  };
}

const titleOfDefault = ({ accountName, accountSlug }: VoucherLineDraft) => accountName || accountSlug || '';

export function incomeDefaultFromToVoucherItem(account: Default): VoucherLineDraft {
  if (!account) return {};
  const accountName = titleOfDefault(account);
  return {
    ...levelsOf(account as Partial<AccountPath>),
    debitCredit: 'DEBIT',
    defaultDebitCredit: account.debitCredit,
    accountName,
    selectedAccountTitle: accountName,
    ...(account.accountType && { accountType: account.accountType }),
  };
}

export function incomeDefaultToToVoucherItem(account: Default): VoucherLineDraft {
  if (!account) return {};
  const title = titleOfDefault(account);
  const { accountSlug2: code } = account;
  const toRecord = (id: string | number) => ({ id: Number.parseInt(String(id), 10), name: title || String(id) });
  return {
    ...account,
    ...levelsOf(account as Partial<AccountPath>),
    accountSlug2: isEmpty(code) ? null : typeof code === 'object' ? code : toRecord(code),
    debitCredit: 'CREDIT',
    defaultDebitCredit: account.debitCredit,
    selectedAccountTitle: title,
  };
}

const isEmpty = (code: SubLedgerCode): code is null | undefined | '' =>
  code === undefined || code === null || code === '';

/** The code of a record as it is sent. */
export function normalizeAccountSlug2ForApi(code: SubLedgerCode): string | number | null {
  if (isEmpty(code)) return null;
  if (typeof code !== 'object') return code;
  return isEmpty(code.id) ? null : String(code.id);
}

type Amounts = Partial<Omit<VoucherItem, '_id'>>;

/** A line as it is sent: its account, and the amount on one side with whatever else the caller adds. */
export function buildVoucherItemLineForApi(line: VoucherLineDraft | null | undefined, amounts: Amounts) {
  if (!line) return { ...amounts } as VoucherItem;
  const { generalType, subsidiaryType, detailedType, accountSlug, defaultDebitCredit } = line;
  const accountSlug2 = normalizeAccountSlug2ForApi(line.accountSlug2);
  return {
    ...{ generalType, subsidiaryType, detailedType, accountSlug, accountSlug2, defaultDebitCredit },
    ...amounts,
  } as VoucherItem;
}

/** The code that stands beside a line's title: that of its record, else that of its account. */
export function voucherLineCodeForDisplay(line: VoucherLineDraft | null | undefined): string {
  const code = line?.accountSlug2;
  if (isEmpty(code)) return line?.accountSlug ?? '';
  if (typeof code !== 'object') return String(code);
  return String(isEmpty(code.id) ? (code.name ?? '') : code.id);
}
