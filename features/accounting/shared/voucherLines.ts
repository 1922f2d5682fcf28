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

/** The line that a form starts with: on the default account, and on its record where the business has chosen one. */
const defaultLine =
  (debitCredit: AccountSide) =>
  (account: DefaultAccount | null | undefined): VoucherLineDraft => {
    if (!account) return {};
    const accountSlug2 = isEmpty(account.accountSlug2) ? null : account.accountSlug2;
    const recordName = typeof accountSlug2 === 'object' ? accountSlug2?.name : '';
    return {
      ...account,
      accountSlug2,
      debitCredit,
      defaultDebitCredit: account.debitCredit,
      selectedAccountTitle: recordName || account.accountName || account.accountSlug,
    };
  };

export const expenseDefaultFromToVoucherItem = defaultLine('DEBIT');
export const expenseDefaultToToVoucherItem = defaultLine('CREDIT');
export const incomeDefaultFromToVoucherItem = defaultLine('DEBIT');
export const incomeDefaultToToVoucherItem = defaultLine('CREDIT');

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
