import type { CoaNode } from '@/api/chartOfAccounts';
import type { Expense } from '@/api/expenses';
import type { Voucher } from '@/api/vouchers';
import { accountNameOf, type VoucherLineDraft } from '@/features/accounting/shared/voucherLines';
import type { ExpenseEntry } from './expenseEntry';

/** A line of a voucher with the name of its account. */
const findLine = (
  voucher: Voucher | undefined,
  side: 'creditAmount' | 'debitAmount',
  otherwise: number,
  coaJson: readonly CoaNode[],
): VoucherLineDraft | undefined => {
  if (!voucher?.voucherItems) return {};
  const { voucherItems: lines } = voucher;
  const line = lines.find(({ [side]: amount }) => amount) ?? (lines.length > 1 ? lines[otherwise] : undefined);
  return line && { ...line, selectedAccountTitle: accountNameOf(line, coaJson) };
};

/** The line of the account from which the money came. */
export const getFromVoucherItem = (voucher: Voucher | undefined, coaJson: readonly CoaNode[]) =>
  findLine(voucher, 'creditAmount', 0, coaJson);

/** The line of the account to which it went. Its VAT comes after it. */
export const getToVoucherItem = (voucher: Voucher | undefined, coaJson: readonly CoaNode[]) =>
  findLine(voucher, 'debitAmount', 1, coaJson);

/** What the record has of the entry, by the names of the entry. */
function factsOf(expense: Expense): Partial<ExpenseEntry> {
  const { amount, tax: _tax, expenseNumber, incomeNumber, ...facts } = expense;
  return {
    ...facts,
    expenseNumber: incomeNumber ?? expenseNumber ?? '',
    amount: amount === undefined ? '' : String(amount),
  };
}

const ownFields = ['_id', 'expenseNumber', 'date', 'createDate', 'deletedAt', 'number', 'voucherId'];

/** What an entry begins with that edits a stored record, or copies it. */
export function prepareExpenseData(
  expense: Expense,
  isCopy: boolean,
  voucher: Voucher | undefined,
  coaJson: readonly CoaNode[],
): Partial<ExpenseEntry> {
  const facts = Object.entries(factsOf(expense)).filter(([field]) => !isCopy || !ownFields.includes(field));
  return {
    ...(Object.fromEntries(facts) as Partial<ExpenseEntry>),
    initialAttachments: expense.attachments ?? [],
    fromVoucherItem: getFromVoucherItem(voucher, coaJson) ?? {},
    toVoucherItem: getToVoucherItem(voucher, coaJson) ?? {},
    voucherInfo: voucher,
    opened: expense,
  };
}
