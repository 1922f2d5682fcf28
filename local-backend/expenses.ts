import type * as api from '@/api/expenses';
import type { Voucher } from '@/api/vouchers';
import { replaceVoucher } from './books/postAgain';
import { readVoucher, unpostVoucher, vouchers, type VoucherDraft } from './books/vouchers';
import { customers, namesCustomers } from './customers/customers';
import { nextNumber, readFiles, readNumber } from './documents/documents';
import { changeOfTotal, decimalsOf, logActivity, rowOf, rowsOf, type Business } from './server/businesses';
import { now } from './server/clock';
import { filePath } from './server/files';
import {
  date,
  filled,
  flag,
  ignored,
  listOf,
  number,
  optional,
  orNull,
  orRefuse,
  read,
  record,
  text,
  type Sent,
} from './server/input';
import { listPage } from './server/lists';
import { collection, newId, type Kept } from './server/records';
import { refuse } from './server/refusal';
import { allowed, del, get, post, put, type Answers } from './server/router';
import type { User } from './server/users';

type KeptExpense = api.Expense & {
  companyId: string;
  createDate: number;
  /** Ids of stored files. */
  attachments: string[];
};

/** Incomes lie here too, told apart by `isIncome`. */
export const expenses = namesCustomers(collection<KeptExpense>('expenses'));
export const expenseLabels = collection<api.ExpenseIncomeLabel & { companyId: string }>('expenseLabels');

const kindOf = (isIncome: boolean) =>
  isIncome
    ? ({ field: 'incomeNumber', prefix: 'incomeNumberPrefix', document: 'income', activity: 'INCOME' } as const)
    : ({ field: 'expenseNumber', prefix: 'expenseNumberPrefix', document: 'expense', activity: 'EXPENSE' } as const);

const ofKind = (business: Kept<Business>, isIncome: boolean) =>
  rowsOf(business, expenses).filter((one) => Boolean(one.isIncome) === isIncome);

function numbersOf(business: Kept<Business>, isIncome: boolean) {
  const { field, prefix, document } = kindOf(isIncome);
  const taken = ofKind(business, isIncome).flatMap(({ [field]: own }) => own ?? []);
  return { taken, next: () => nextNumber(business.settings, document, business.settings[prefix], taken) };
}

const isCode = (value: unknown): value is string | number => text(value) || number(value);
const isLabel = (value: unknown): value is api.ExpenseIncomeLabel =>
  record(value) && filled(value._id) && filled(value.name) && text(value.color) && flag(value.autoAssignToNewRecords);
const isSplitItem = (value: unknown): value is api.ExpenseSplitItem =>
  record(value) &&
  orRefuse(filled, 'SERVER_TITLE_MISSING')(value.title) &&
  number(value.totalAmount) &&
  value.totalAmount > 0 &&
  isCode(value.vatAccCode) &&
  text(value.vatId) &&
  number(value.vatAmount);

const shape = {
  name: orRefuse(filled, 'SERVER_TITLE_MISSING'),
  description: filled,
  amount: (value: unknown): value is number => number(value) && value >= 0,
  tax: number,
  currency: filled,
  date: orNull(date),
  expenseItems: listOf(isSplitItem),
  labels: listOf(isLabel),
  customerId: optional(text),
  toWho: optional(text),
  fromWho: optional(text),
  category: optional(text),
  subCategory: optional(text),
  paid: optional(flag),
  paymentDeadLine: optional(orNull(date)),
  paymentType: optional(text),
  frequency: optional(text),
  notification: optional(text),
  expenseNumber: optional(text),
  incomeNumber: optional(text),
  attachments: optional(listOf(text)),
  voucherInfo: record,
  // A record that is sent back whole has these. The path tells the one, and the voucher the other.
  ...{ isIncome: ignored, voucherId: ignored },
};

const creditOf = (lines: readonly { creditAmount?: number | null }[]) =>
  lines.reduce((sum, { creditAmount }) => sum + (creditAmount ?? 0), 0);

/**
 * The voucher in the request. Its amount must be the record's, and change with it: somebody may have added to an earlier one,
 * such as the bank's fee.
 */
function readOwnVoucher(sent: Sent<Voucher>, amount: number, before?: Kept<KeptExpense>): VoucherDraft {
  const voucher = readVoucher(sent);
  // A year has one, which the journal sees to.
  if (voucher.voucherKind === 'OPENNING_BALANCE') refuse('SERVER_OPENING_EXISTS');
  const stood = vouchers.get(before?.voucherId);
  const added = before && stood ? creditOf(stood.voucherItems) - before.amount : 0;
  if (Math.abs(creditOf(voucher.voucherItems) - added - amount) > 0.006) refuse('SERVER_VOUCHER_OF_OTHER_AMOUNT');
  return voucher;
}

/** Stores a record with its voucher. An edited one keeps its voucher, which gets the new lines. */
function save(
  business: Kept<Business>,
  user: Kept<User>,
  isIncome: boolean,
  body: Sent<api.ExpenseBody>,
  before?: Kept<KeptExpense>,
): Kept<KeptExpense> {
  const { expenseNumber, incomeNumber, attachments: files = [], voucherInfo, ...facts } = read(body, shape);
  const { field, activity } = kindOf(isIncome);
  const { taken, next } = numbersOf(business, isIncome);
  // The files of other records are allowed too, as a copy keeps them.
  const known = before?.attachments ?? rowsOf(business, expenses).flatMap(({ attachments }) => attachments);
  const recordNumber = readNumber(
    isIncome ? incomeNumber : expenseNumber,
    before?.[field],
    (one) => taken.includes(one),
    next,
  );
  const draft = readOwnVoucher(voucherInfo, facts.amount, before);
  const voucher = replaceVoucher(business, { ...draft, enteredBy: user._id }, before?.voucherId);
  const saved = expenses.put({
    createDate: before?.createDate ?? now(),
    ...facts,
    ...(facts.customerId && { customerId: rowOf(business, customers, facts.customerId)._id }),
    [field]: recordNumber,
    _id: before?._id ?? newId(),
    companyId: business._id,
    isIncome,
    attachments: readFiles(files, known),
    voucherId: voucher._id,
  });
  const info = { [field]: recordNumber, ...(before && changeOfTotal(before.amount, saved.amount)) };
  logActivity(business._id, activity, before ? 'UPDATE' : 'CREATE', user._id, { info });
  return saved;
}

/** Refuses a record of the other kind: an income can't be changed as an expense. */
function recordFor(business: Kept<Business>, isIncome: boolean, id: string) {
  const found = rowOf(business, expenses, id);
  return Boolean(found.isIncome) === isIncome ? found : refuse('SERVER_RECORD_GONE', 404);
}

const list = allowed(
  'GET_ALL_EXPENSE',
  get('/expense/list/:companyId', ({ business, query, origin }) => {
    const found = ofKind(business, query.isIncome === 'true').filter(
      ({ labels }) => !query.labels || labels?.some(({ _id }) => _id === query.labels),
    );
    const { rows, ...totals } = listPage(
      found,
      query,
      {
        name: 'part',
        expenseNumber: 'part',
        incomeNumber: 'part',
        amount: 'amount',
        tax: 'amount',
        currency: 'part',
        paymentType: 'value',
        frequency: 'value',
        notification: 'value',
        createDate: 'range',
        date: 'range',
        paymentDeadLine: 'range',
      },
      decimalsOf(business),
    );
    const toRead = ({ attachments, ...one }: Kept<KeptExpense>) =>
      ({ ...one, attachments: attachments.map((id) => origin + filePath(id)) }) as api.Expense;
    return { items: rows.map(toRead), ...totals };
  }),
);

/** The routes that each kind has for itself. */
function routesOf(kind: 'expense' | 'income') {
  const isIncome = kind === 'income';
  const { field, activity } = kindOf(isIncome);
  const message = isIncome ? 'SERVER_INCOME_SAVED' : 'SERVER_EXPENSE_SAVED';
  const create: Answers<typeof api>['createExpense'] = allowed(
    'CREATE_EXPENSE',
    post(`/${kind}/create/:companyId` as const, ({ business, user, body }) => {
      const { _id } = save(business, user, isIncome, body);
      return { _id, message };
    }),
  );
  const update: Answers<typeof api>['updateExpense'] = allowed(
    'UPDATE_ALL_EXPENSE',
    put(`/${kind}/update/:companyId/:recordId` as const, ({ business, user, params, body }) => {
      save(business, user, isIncome, body, recordFor(business, isIncome, params.recordId));
      return { message };
    }),
  );
  return {
    create,
    update,
    remove: allowed(
      'DELETE_ALL_EXPENSE',
      del(`/${kind}/delete/:companyId/:recordId` as const, ({ business, user, params }) => {
        const found = recordFor(business, isIncome, params.recordId);
        const voucher = vouchers.get(found.voucherId ?? '');
        if (voucher) unpostVoucher(business._id, voucher._id, user._id);
        expenses.remove(found);
        const info = { [field]: found[field], totalBefore: found.amount };
        logActivity(business._id, activity, 'DELETE', user._id, { info });
        return { message: isIncome ? 'SERVER_INCOME_REMOVED' : 'SERVER_EXPENSE_REMOVED' };
      }),
    ),
    notifications: get(`/${kind}/notification-items` as const, () => ({
      items: ['NONE_DEFAULT', 'ONE_DAY_BEFORE', 'ONE_WEEK_BEFORE'],
    })),
    payments: get(`/${kind}/payment-types` as const, () => ({ items: ['CASH', 'BANK_TRANSFER', 'CHECK'] })),
    frequencies: get(`/${kind}/frequency-items` as const, () => ({
      items: ['ONE_TIME', 'WEEKLY', 'MONTHLY', 'YEARLY'],
    })),
  };
}

const ofExpenses = routesOf('expense');
const ofIncomes = routesOf('income');

const labelList = allowed(
  'GET_ALL_EXPENSE',
  get('/expense-label/list/:companyId', ({ business }) => ({ items: rowsOf(business, expenseLabels) })),
);
const createLabel: Answers<typeof api>['createExpenseLabel'] = allowed(
  'LABELS',
  post('/expense-label/create/:companyId', ({ business, body }) => {
    const label = read(body, { name: filled, color: filled, autoAssignToNewRecords: flag });
    expenseLabels.put({ ...label, _id: newId(), companyId: business._id });
    return { message: 'SAVED' };
  }),
);
const deleteLabel = allowed(
  'LABELS',
  del('/expense-label/delete/:companyId/:labelId', ({ business, params }) => {
    expenseLabels.remove(rowOf(business, expenseLabels, params.labelId));
    return { message: 'SUCCESS' };
  }),
);

export const expenseRoutes: Answers<
  typeof api,
  // No screen calls these.
  | 'updateExpenseLabel'
  | 'updateIncomeLabel'
  | 'getExpenseDefaultCats'
  | 'getIncomeDefaultCats'
  | 'getExpenseCustomCats'
  | 'getIncomeCustomCats'
  | 'createExpenseCustomCategory'
  | 'createIncomeCustomCategory'
  | 'updateExpenseCustomCategory'
  | 'updateIncomeCustomCategory'
  | 'uploadExpenseAttachment'
  | 'uploadIncomeAttachment'
  | 'deleteExpenseAttachment'
  | 'deleteIncomeAttachment'
  | 'getExpenseAttachmentUrl'
  | 'getIncomeAttachmentUrl'
  | 'duplicateExpense'
  | 'duplicateIncome'
> = {
  getExpenseList: list,
  getIncomeList: list,
  filterSortExpense: list,
  filterSortIncome: list,
  getExpenseNumber: get('/expense/expense-number/:companyId', ({ business }) => ({
    expenseNumber: numbersOf(business, false).next(),
  })),
  getIncomeNumber: get('/income/income-number/:companyId', ({ business }) => ({
    incomeNumber: numbersOf(business, true).next(),
  })),
  createExpense: ofExpenses.create,
  createIncome: ofIncomes.create,
  updateExpense: ofExpenses.update,
  updateIncome: ofIncomes.update,
  deleteExpense: ofExpenses.remove,
  deleteIncome: ofIncomes.remove,
  getExpenseLabelList: labelList,
  getIncomeLabelList: labelList,
  createExpenseLabel: createLabel,
  createIncomeLabel: createLabel,
  deleteExpenseLabel: deleteLabel,
  deleteIncomeLabel: deleteLabel,
  getExpenseNofiticationTypes: ofExpenses.notifications,
  getExpensePaymentTypes: ofExpenses.payments,
  getExpenseFrequencyTypes: ofExpenses.frequencies,
  getIncomeNofiticationTypes: ofIncomes.notifications,
  getIncomePaymentTypes: ofIncomes.payments,
  getIncomeFrequencyTypes: ofIncomes.frequencies,
};
