import type { ResolvedPostingPaths } from '@/api/chartOfAccounts';
import type { ExpenseBody } from '@/api/expenses';
import type { VatAccount } from '@/api/registers';
import { changeLines } from '@/features/accounting/shared/vouchers/changedLines';
import type { VoucherLineDraft } from '@/features/accounting/shared/voucherLines';
import type { MoneyKind } from '@/features/expenses/kinds';
import { sentVatCode } from '@/features/figures/vat';
import { checkErrors } from '@/ui/amounts/checks';
import { moneyError } from '@/ui/amounts/moneyError';
import { today } from '@/ui/dates/dates';
import { withNewFiles } from '@/ui/files/storedFiles';
import { moneyOf } from './createInitialExpense';
import { createVoucherItems } from './createVoucherItems';
import { blankExpense, type ExpenseEntry } from './expenseEntry';
import { expenseFigures, vatAccountOfItem } from './expenseFigures';
import { prepareExpenseData } from './prepareExpenseData';

/** What is wrong with the amount, unless it is split. An empty amount isn't wrong yet. */
export const expenseAmountError = ({ amount, opened }: Pick<ExpenseEntry, 'amount' | 'opened'>) =>
  moneyError(amount, { before: opened?.amount });

/** Whether the amount can be saved, with all its parts. What was typed of them was checked as they were added. */
export const hasAmount = (entry: Pick<ExpenseEntry, 'amount' | 'expenseItems' | 'opened'>): boolean =>
  entry.expenseItems.length
    ? entry.expenseItems.every(
        ({ title, totalAmount }) => title && Number(totalAmount) > 0 && !checkErrors(totalAmount),
      )
    : entry.amount !== '' && !expenseAmountError(entry);

/** Whether an entry says all that has to be said, beside its accounts. */
export const isExpenseComplete = (entry: ExpenseEntry): boolean =>
  Boolean(entry.name && entry.description && hasAmount(entry));

/** The default accounts for a new entry. */
export interface DefaultLines {
  defaultFrom?: VoucherLineDraft;
  defaultTo?: VoucherLineDraft;
}

const chosenOr = (line: VoucherLineDraft, usual: VoucherLineDraft = {}) => (Object.keys(line).length ? line : usual);

/** The accounts between which the money of an entry moves. */
export const accountLinesOf = (
  { _id, fromVoucherItem, toVoucherItem }: Pick<ExpenseEntry, '_id' | 'fromVoucherItem' | 'toVoucherItem'>,
  { defaultFrom, defaultTo }: DefaultLines,
) => ({
  from: _id ? fromVoucherItem : chosenOr(fromVoucherItem, defaultFrom),
  to: _id ? toVoucherItem : chosenOr(toVoucherItem, defaultTo),
});

export interface BodyContext extends DefaultLines {
  companyId: string;
  fyId: string;
  currencyCode: string;
  vatList: readonly VatAccount[];
  paths: ResolvedPostingPaths | null | undefined;
  /** The media ids of the new files. */
  uploaded: readonly string[];
  /** The vouchers that enter the same money already, as the user knows. */
  besides?: string[];
}

function linesOf(kind: MoneyKind, entry: ExpenseEntry, context: BodyContext) {
  const { from, to } = accountLinesOf(entry, context);
  const figures = expenseFigures(entry, context.vatList, context.currencyCode === 'IRR');
  return createVoucherItems(kind, from, to, figures, context.paths);
}

/** The voucher that posts an entry. In that of an edited one only what the user has changed changes. */
function voucherOf(kind: MoneyKind, entry: ExpenseEntry, date: number, context: BodyContext) {
  const { _id, voucherInfo: stood, opened, description } = entry;
  const lines = linesOf(kind, entry, context);
  if (_id && stood && opened) {
    const asOpened = { ...blankExpense(), ...prepareExpenseData(opened, false, stood, []) };
    return {
      ...stood,
      description: description === opened.description ? stood.description : description,
      createDate: date === opened.date ? stood.createDate : date,
      voucherItems: changeLines(stood.voucherItems, linesOf(kind, asOpened, context), lines),
    };
  }
  const { companyId, fyId, besides } = context;
  const money = moneyOf(entry.start);
  return {
    ...{ companyId, companyFinancialYearId: fyId, type: 'AUTO' as const, autoOptions: { module: kind.module } },
    ...(money && { references: [{ ...money, besides }] }),
    ...{ description, createDate: date },
    voucherItems: lines.map(({ key: _key, ...line }) => line),
  };
}

/** An entry as it is sent, with the voucher that posts it. */
export function createExpenseBody(kind: MoneyKind, entry: ExpenseEntry, context: BodyContext): ExpenseBody {
  const {
    _id,
    expenseNumber,
    fetchedExpenseNumber,
    vatAccCode: _vatAccCode,
    newAttachments: _newAttachments,
    initialAttachments,
    fromVoucherItem: _from,
    toVoucherItem: _to,
    voucherInfo,
    opened: _opened,
    start: _start,
    ...facts
  } = entry;
  const { currencyCode, vatList, uploaded } = context;
  const figures = expenseFigures(entry, vatList, currencyCode === 'IRR');
  // A copy has no date. It gets the time at which it is saved; an edited record without one keeps its voucher's date.
  const date = facts.date ?? (_id ? voucherInfo?.createDate : undefined) ?? today();
  const kept = _id ? initialAttachments.filter((file) => facts.attachments.includes(file)) : facts.attachments;
  return {
    [kind.partyField]: '',
    ...facts,
    ...(_id && { _id }),
    date,
    // Left empty, so that the server can give the next number if somebody else has taken the suggested one.
    [kind.numberField]: !_id && expenseNumber === fetchedExpenseNumber ? '' : expenseNumber,
    amount: figures.amount,
    tax: figures.tax,
    currency: currencyCode,
    expenseItems: facts.expenseItems.map((item, place) => ({
      ...item,
      vatAccCode: sentVatCode(item.vatAccCode),
      totalAmount: Number(item.totalAmount),
      vatAmount: figures.parts[place].vat,
      vatId: vatAccountOfItem(item, vatList)?._id ?? '',
    })),
    attachments: withNewFiles(kept, uploaded),
    voucherInfo: voucherOf(kind, entry, date, context),
  };
}
