import type { Expense, ExpenseBody, ExpenseSplitItem } from '@/api/expenses';
import type { Voucher } from '@/api/vouchers';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { businessStore } from '@/core/stores/business';
import type { VoucherLineDraft } from '@/features/accounting/shared/voucherLines';
import type { IncomeStart } from '@/features/expenses/wizardStart';

/** A part of a split amount as it is written: its amount is the typed text. What is reckoned of it comes with saving. */
export type SplitItemDraft = Pick<ExpenseSplitItem, 'title' | 'vatAccCode'> &
  Partial<ExpenseSplitItem | { totalAmount: string }> & { totalAmount: string | number };

/** An expense or an income while it is written. Both have their number under the expense's name. */
export interface ExpenseEntry extends Omit<
  ExpenseBody,
  'amount' | 'tax' | 'expenseItems' | 'expenseNumber' | 'incomeNumber' | 'voucherInfo'
> {
  /** Of one that is edited. */
  _id?: string;
  expenseNumber: string;
  /** The number that the server has proposed. */
  fetchedExpenseNumber: string;
  /** With VAT, as typed. Split items win over it. */
  amount: string;
  /** The code of the VAT account that the user has picked for `amount`. */
  vatAccCode?: string | number;
  expenseItems: SplitItemDraft[];
  /** The accounts that were chosen; empty ones leave it to the business's defaults. */
  fromVoucherItem: VoucherLineDraft;
  toVoucherItem: VoucherLineDraft;
  newAttachments: PickedFile[];
  /** The files with which an edited or copied record was opened. */
  initialAttachments: string[];
  /** The voucher of the record that is edited or copied. */
  voucherInfo?: Voucher;
  /** The record that is edited or copied, as it was opened. */
  opened?: Expense;
  /** The money that a new one is about. */
  start?: IncomeStart;
}

export const blankExpense = (): ExpenseEntry => ({
  name: '',
  description: '',
  expenseNumber: '',
  fetchedExpenseNumber: '',
  date: null,
  amount: '',
  currency: businessStore.selectedBusinessSettings.currencyCode,
  expenseItems: [],
  labels: [],
  attachments: [],
  newAttachments: [],
  initialAttachments: [],
  customerId: '',
  category: '',
  subCategory: '',
  paid: true,
  paymentDeadLine: null,
  paymentType: '',
  frequency: '',
  notification: 'NONE_DEFAULT',
  fromVoucherItem: {},
  toVoucherItem: {},
});
