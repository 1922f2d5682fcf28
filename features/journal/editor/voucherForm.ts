import type { StatementBean } from '@/api/bankDeposits';
import type { AccountLevels } from '@/api/chartOfAccounts';
import type { AccountingBankAccount } from '@/api/registers';
import type { VoucherBody, VoucherDetails, VoucherItem, VoucherLineTag } from '@/api/vouchers';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { hasChanged } from '@/core/hasChanged';
import { layChanges } from '@/core/request/layChanges';
import { bankAccountOf } from '@/features/registers/bankAccountOf';
import { countsInRials } from '@/ui/amounts/businessCurrency';
import { checkErrors } from '@/ui/amounts/checks';
import { fixRounding } from '@/ui/amounts/fixRounding';
import { moneyError } from '@/ui/amounts/moneyError';
import { convertBankDateToMiliseconds } from '@/ui/dates/bankDates';
import { today, wholeDay } from '@/ui/dates/dates';
import { withNewFiles } from '@/ui/files/storedFiles';
import type { LineAccount } from './VoucherLineAccountChooser';

type Side = 'debitAmount' | 'creditAmount';

/** A voucher's line in the form. A stored line keeps its other fields, which are sent back. */
export interface VoucherFormLine extends LineAccount {
  /** Identifies the line when its place changes. */
  key: number;
  accountSlug2: string;
  /** As typed, like the other side. */
  debitAmount: string;
  creditAmount: string;
  /** Both amounts as the stored voucher has them. */
  stored?: Record<Side, string>;
  lineDescription: string;
  analyticalTags: VoucherLineTag[];
}

/** A voucher as it is written. */
export interface VoucherForm {
  createDate: number;
  manualNumber: string;
  description: string;
  reviewRequired: boolean;
  lines: VoucherFormLine[];
  hasAttachments: boolean;
  /** Those of the stored files that the voucher keeps. */
  attachments: string[];
  newFiles: PickedFile[];
}

export const noAccount = {
  generalType: '',
  subsidiaryType: '',
  detailedType: '',
  accountSlug: '',
  accountSlug2: '',
  defaultDebitCredit: undefined,
  selectedAccountTitle: '',
} satisfies LineAccount;

let lastKey = 0;

export const emptyVoucherLine = (): VoucherFormLine => ({
  ...noAccount,
  key: (lastKey += 1),
  debitAmount: '',
  creditAmount: '',
  lineDescription: '',
  analyticalTags: [],
});

export const emptyForm = (): VoucherForm => ({
  createDate: today(),
  manualNumber: '',
  description: '',
  reviewRequired: false,
  lines: [emptyVoucherLine(), emptyVoucherLine()],
  hasAttachments: false,
  attachments: [],
  newFiles: [],
});

/** A stored voucher, to be changed. */
export const toForm = ({ attachments = [], ...voucher }: VoucherDetails): VoucherForm => ({
  createDate: voucher.createDate,
  manualNumber: String(voucher.manualNumber ?? ''),
  description: voucher.description,
  reviewRequired: voucher.reviewRequired,
  lines: voucher.voucherItems.map((line) => {
    const stored = {
      debitAmount: line.debitAmount ? String(line.debitAmount) : '',
      creditAmount: line.creditAmount ? String(line.creditAmount) : '',
    };
    return {
      ...emptyVoucherLine(),
      ...line,
      accountSlug2: String(line.accountSlug2 ?? ''),
      selectedAccountTitle: line.accountSlug2_Name || line.accountSlug_Name,
      ...stored,
      stored,
      lineDescription: line.lineDescription ?? '',
      analyticalTags: line.analyticalTags ?? [],
    };
  }),
  hasAttachments: attachments.length > 0,
  attachments,
  newFiles: [],
});

/** What a new voucher takes over of a stored one. */
export function toCopy(voucher: VoucherDetails): VoucherForm {
  const { createDate, description, lines } = toForm({
    ...voucher,
    voucherItems: voucher.voucherItems.map(({ _id, ...line }) => line),
  });
  return { ...emptyForm(), createDate: wholeDay(createDate), description, lines };
}

/** What is stored of a form: no rows that are still empty, and files only while they are switched on. */
export const keptOfVoucher = ({ lines, hasAttachments, attachments, newFiles, ...form }: VoucherForm) => ({
  ...form,
  lines: lines.map(({ key: _key, ...line }) => line).filter((line) => hasChanged(line, {})),
  files: hasAttachments && [...attachments, ...newFiles],
});

const accountsOf = ({ lines }: VoucherForm) =>
  lines
    .map((line) => [line.generalType, line.subsidiaryType, line.detailedType, line.accountSlug, line.accountSlug2])
    .join();
const amountsOf = ({ lines }: VoucherForm) => lines.map((line) => [line.debitAmount, line.creditAmount]).join();

/** Whether an edit changes what the books say: when, where or how much, and not only texts, tags or files. */
export function changesBooks(opened: VoucherForm, edited: VoucherForm): boolean {
  const [before, after] = [opened, edited].map((form) => ({
    ...form,
    lines: form.lines.filter(({ debitAmount, creditAmount }) => debitAmount || creditAmount),
  }));
  return (
    before.createDate !== after.createDate ||
    accountsOf(before) !== accountsOf(after) ||
    amountsOf(before) !== amountsOf(after)
  );
}

/**
 * The newest version of the voucher with the user's changes. Lines are merged one by one, unless a colleague has
 * changed their accounts. Amounts are taken all together, as they have to balance.
 */
export function withNewest(newest: VoucherForm, opened: VoucherForm, edited: VoucherForm): VoucherForm {
  const result = layChanges(newest, opened, edited);
  if (result.lines !== edited.lines || accountsOf(newest) !== accountsOf(opened)) return result;
  const hasOwnAmounts = amountsOf(edited) !== amountsOf(opened);
  const lines = edited.lines.map((line) => {
    const place = opened.lines.findIndex(({ key }) => key === line.key);
    if (place === -1) return line;
    const { debitAmount, creditAmount } = hasOwnAmounts ? line : newest.lines[place];
    return { ...layChanges(newest.lines[place], opened.lines[place], line), debitAmount, creditAmount };
  });
  return { ...result, lines };
}

/**
 * A new voucher for a line of a bank statement: its first line says what went into the bank account, or out of it. Where
 * the books have no account for the deposit, it is left to the user.
 */
export function toStatementForm(
  { transferAmount, description, date }: StatementBean,
  depositNumber: string,
  banks: readonly AccountingBankAccount[],
  bankPath: AccountLevels,
): VoucherForm {
  const form = emptyForm();
  const bank = bankAccountOf(banks, depositNumber);
  const amount = transferAmount || 0;
  // Left out in other currencies, as the bank's amounts are rials.
  const typed = countsInRials() ? String(Math.abs(amount)) : '';
  const line: VoucherFormLine = {
    ...emptyVoucherLine(),
    ...(bank && {
      ...bankPath,
      accountSlug2: String(bank.accCode),
      defaultDebitCredit: 'DEBIT',
      selectedAccountTitle: bank.accountName,
    }),
    [amount < 0 ? 'creditAmount' : 'debitAmount']: typed,
  };
  return {
    ...form,
    createDate: wholeDay(convertBankDateToMiliseconds(date) || form.createDate),
    description: description || '',
    lines: [line, emptyVoucherLine()],
  };
}

/**
 * Why an amount is invalid. An unchanged amount never is: owners' credits are below 0 when a business owes more than it
 * owns.
 */
export const lineAmountError = (line: VoucherFormLine, side: Side) =>
  moneyError(line[side], { before: line.stored?.[side] });

const amountOf = (typed: string) => (typed === '' ? undefined : Number(typed));

function toVoucherItem({
  key: _key,
  selectedAccountTitle: _title,
  stored: _stored,
  accountSlug2,
  debitAmount,
  creditAmount,
  lineDescription,
  analyticalTags,
  ...line
}: VoucherFormLine): VoucherItem {
  return {
    ...(line as AccountLevels),
    accountSlug2: accountSlug2 || undefined,
    debitAmount: amountOf(debitAmount),
    creditAmount: amountOf(creditAmount),
    lineDescription: lineDescription.trim() || undefined,
    analyticalTags: analyticalTags.length > 0 ? analyticalTags : undefined,
  };
}

/** What the lines add up to, whether they can be saved, and those that are sent: the ones with an amount. */
export function checkLines(lines: readonly VoucherFormLine[]) {
  const total = (side: Side) =>
    fixRounding(
      lines.reduce((sum, line) => sum + (lineAmountError(line, side) ? 0 : Number(line[side])), 0),
      2,
    );
  const [debitTotal, creditTotal] = [total('debitAmount'), total('creditAmount')];
  const written = lines.filter(({ debitAmount, creditAmount }) => debitAmount || creditAmount);
  const hasError =
    written.some((line) => lineAmountError(line, 'debitAmount') ?? lineAmountError(line, 'creditAmount')) ||
    [debitTotal, creditTotal].some(checkErrors);
  return {
    debitTotal,
    creditTotal,
    hasError,
    isBalanced: !hasError && debitTotal === creditTotal,
    lacksAccount: written.some(({ accountSlug }) => !accountSlug),
    voucherItems: written.map(toVoucherItem),
  };
}

export const toBody = (form: VoucherForm, uploaded: readonly string[]): VoucherBody => ({
  description: form.description,
  createDate: form.createDate,
  reviewRequired: form.reviewRequired,
  manualNumber: form.manualNumber,
  voucherItems: checkLines(form.lines).voucherItems,
  attachments: form.hasAttachments ? withNewFiles(form.attachments, uploaded) : [],
});
