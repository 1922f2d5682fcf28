import * as api from '@/api/expenses';
import type { AttachmentCategory } from '@/api/media';
import type { TextKey } from '@/core/texts/tables';
import {
  expenseDefaultFromToVoucherItem,
  expenseDefaultToToVoucherItem,
  incomeDefaultFromToVoucherItem,
  incomeDefaultToToVoucherItem,
} from '@/features/accounting/shared/voucherLines';
import type { IconName } from '@/ui/icons/AppIcon';
import type { ExpenseRoutes } from './AddExpenseStack';
import type { IncomeRoutes } from './AddIncomeStack';

const expenseRoutes = {
  stack: 'AddExpenseStack',
  add: 'AddExpenseScreen',
  edit: 'EditExpenseScreen',
  info: 'ExpenseInfoScreen',
  bookkeeping: 'ExpenseBookkeepingScreen',
  calculations: 'ExpenseCalculationsScreen',
  labels: 'ExpenseLabelsScreen',
  attachments: 'ExpenseAttachmentsScreen',
  details: 'ExpenseDetailsScreen',
  list: 'ExpensesScreen',
} as const satisfies Record<string, keyof ExpenseRoutes | 'AddExpenseStack'>;

const incomeRoutes = {
  stack: 'AddIncomeStack',
  add: 'AddIncomeScreen',
  edit: 'EditIncomeScreen',
  info: 'IncomeInfoScreen',
  bookkeeping: 'IncomeBookkeepingScreen',
  calculations: 'IncomeCalculationsScreen',
  labels: 'IncomeLabelsScreen',
  attachments: 'IncomeAttachmentsScreen',
  details: 'IncomeDetailsScreen',
  list: 'IncomeScreen',
} as const satisfies Record<keyof typeof expenseRoutes, keyof IncomeRoutes | 'AddIncomeStack'>;

const expenseTexts = {
  create: 'CREATE_EXPENSE',
  update: 'updateExpense',
  leaveTitle: 'EXPENSE_CREATE_CANCEL',
  leaveMessage: 'CREATE_EXPENSE_CANCEL_ALERT',
  attachmentRow: 'expenseAttachment',
  infoDescription: 'EXPENSE_BASIC_INFO_DESCRIPTION',
  countedAlready: 'EXPENSES_BESIDE_PURCHASES',
  number: 'expenseNumber',
  title: 'EXPENSE_TITLE',
  accountsDescription: 'EXPENSE_BOOKKEEPING_ACCOUNTS_DESCRIPTION',
  from: 'EXPENSE_FROM',
  chooseFrom: 'CHOOSE_EXPENSE_FROM',
  to: 'EXPENSE_TO',
  chooseTo: 'CHOOSE_EXPENSE_TO',
  calculations: 'EXPENSE_CALCULATIONS',
  calculationsDescription: 'EXPENSE_CALCULATIONS_DESCRIPTION',
  split: 'SPLIT_EXPENSE',
  splitHelper: 'SPLIT_EXPENSE_HELPER',
  total: 'totalExpenseAmount',
  labelDescription: 'EXPENSE_LABEL_DESCRIPTION',
  attachments: 'EXPENSE_ATTACHMENTS',
  attachmentsDescription: 'EXPENSE_ATTACHMENTS_DESCRIPTION',
  upload: 'UPLOAD_EXPENSE_ATTACHMENTS',
  details: 'EXPENSE_DETAILS',
  splitItems: 'SPLITTED_EXPENSE_ITEMS',
  deleteAlert: 'deleteExpenseAlert',
  deleteProblem: 'deleteExpenseProblem',
  list: 'EXPENSES',
  listWithoutBusiness: 'expenses',
  search: 'SEARCH_EXPENSE_TITLE',
  noneFound: 'noExpense',
  date: 'expenseDate',
} as const satisfies Record<string, TextKey>;

const incomeTexts: Record<keyof typeof expenseTexts, TextKey> = {
  create: 'CREATE_INCOME',
  update: 'updateIncome',
  leaveTitle: 'INCOME_CREATE_CANCEL',
  leaveMessage: 'CREATE_INCOME_CANCEL_ALERT',
  attachmentRow: 'incomeAttachment',
  infoDescription: 'INCOME_BASIC_INFO_DESCRIPTION',
  countedAlready: 'INCOME_BESIDE_INVOICES',
  number: 'incomeNumber',
  title: 'INCOME_TITLE',
  accountsDescription: 'INCOME_BOOKKEEPING_ACCOUNTS_DESCRIPTION',
  from: 'INCOME_FROM',
  chooseFrom: 'CHOOSE_INCOME_FROM',
  to: 'INCOME_TO',
  chooseTo: 'CHOOSE_INCOME_TO',
  calculations: 'INCOME_CALCULATIONS',
  calculationsDescription: 'INCOME_CALCULATIONS_DESCRIPTION',
  split: 'SPLIT_INCOME',
  splitHelper: 'SPLIT_INCOME_HELPER',
  total: 'totalIncomeAmount',
  labelDescription: 'INCOME_LABEL_DESCRIPTION',
  attachments: 'INCOME_ATTACHMENTS',
  attachmentsDescription: 'INCOME_ATTACHMENTS_DESCRIPTION',
  upload: 'UPLOAD_INCOME_ATTACHMENTS',
  details: 'INCOME_DETAILS',
  splitItems: 'SPLITTED_INCOME_ITEMS',
  deleteAlert: 'deleteIncomeAlert',
  deleteProblem: 'deleteIncomeProblem',
  list: 'INCOMES',
  listWithoutBusiness: 'incomes',
  search: 'SEARCH_INCOME_TITLE',
  noneFound: 'noIncome',
  date: 'incomeDate',
};

/** Whether a screen is about expenses or about incomes beside invoices. */
export type MoneyKindName = 'expense' | 'income';

/** All in which expenses and incomes differ. */
export interface MoneyKind {
  name: MoneyKindName;
  /** The line of the account in which the money is; the other one tells what it was spent on, or earned with. */
  moneySide: 'fromVoucherItem' | 'toVoucherItem';
  /** Where the other line's account stands in the chart, and which cheques serve it. */
  treeRoot: '4' | '5';
  cheques: 'ISSUED' | 'RECEIVED';
  toFromLine: typeof expenseDefaultFromToVoucherItem;
  toToLine: typeof expenseDefaultToToVoucherItem;
  numberField: 'expenseNumber' | 'incomeNumber';
  partyField: 'toWho' | 'fromWho';
  /** The code of a VAT account as the voucher's line has it. */
  vatCodeToSend: (code: string | number) => string | number | null;
  module: 'EXPENSE' | 'INCOME';
  creationEvent: string;
  newFiles: AttachmentCategory;
  editedFiles: AttachmentCategory;
  /** The pictures on its page change by themselves. */
  picturesTurn: boolean;
  icon: IconName;
  routes: { [Name in keyof typeof expenseRoutes]: (typeof expenseRoutes)[Name] | (typeof incomeRoutes)[Name] };
  texts: Record<keyof typeof expenseTexts, TextKey>;
  getList: typeof api.filterSortExpense;
  getNextNumber: (companyId: string) => Promise<string | undefined>;
  create: typeof api.createExpense;
  update: typeof api.updateExpense;
  remove: typeof api.deleteExpense;
  getNotificationTypes: typeof api.getExpenseNofiticationTypes;
  getPaymentTypes: typeof api.getExpensePaymentTypes;
  getFrequencyTypes: typeof api.getExpenseFrequencyTypes;
}

export const moneyKinds: Record<MoneyKindName, MoneyKind> = {
  expense: {
    name: 'expense',
    moneySide: 'fromVoucherItem',
    treeRoot: '5',
    cheques: 'ISSUED',
    toFromLine: expenseDefaultFromToVoucherItem,
    toToLine: expenseDefaultToToVoucherItem,
    numberField: 'expenseNumber',
    partyField: 'toWho',
    vatCodeToSend: (code) => code,
    module: 'EXPENSE',
    creationEvent: 'expense_creation',
    newFiles: 'expense-attachments',
    editedFiles: 'invoice-attachments',
    picturesTurn: true,
    icon: 'expense',
    routes: expenseRoutes,
    texts: expenseTexts,
    getList: api.filterSortExpense,
    getNextNumber: async (companyId) => (await api.getExpenseNumber(companyId))?.expenseNumber,
    create: api.createExpense,
    update: api.updateExpense,
    remove: api.deleteExpense,
    getNotificationTypes: api.getExpenseNofiticationTypes,
    getPaymentTypes: api.getExpensePaymentTypes,
    getFrequencyTypes: api.getExpenseFrequencyTypes,
  },
  income: {
    name: 'income',
    moneySide: 'toVoucherItem',
    treeRoot: '4',
    cheques: 'RECEIVED',
    toFromLine: incomeDefaultFromToVoucherItem,
    toToLine: incomeDefaultToToVoucherItem,
    numberField: 'incomeNumber',
    partyField: 'fromWho',
    vatCodeToSend: (code) => String(code) || null,
    module: 'INCOME',
    creationEvent: 'income_creation',
    newFiles: 'income-attachments',
    editedFiles: 'income-attachments',
    picturesTurn: false,
    icon: 'income',
    routes: incomeRoutes,
    texts: incomeTexts,
    getList: api.filterSortIncome,
    getNextNumber: async (companyId) => (await api.getIncomeNumber(companyId))?.incomeNumber,
    create: api.createIncome,
    update: api.updateIncome,
    remove: api.deleteIncome,
    getNotificationTypes: api.getIncomeNofiticationTypes,
    getPaymentTypes: api.getIncomePaymentTypes,
    getFrequencyTypes: api.getIncomeFrequencyTypes,
  },
};
