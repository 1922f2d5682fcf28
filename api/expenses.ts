import { apiRequest, path } from '@/core/request/apiRequest';
import { deletePicture, uploadPicture } from '@/core/request/pictureRequests';
import type { Voucher } from './vouchers';

/*
 * What the business spends and earns beside its documents. Incomes are expenses turned round: each operation has its twin,
 * and both kinds share one list of labels. Categories can be kept too, but no screen does.
 */

/** A label of the business, for both kinds. */
export interface ExpenseIncomeLabel {
  _id: string;
  name: string;
  /** As in "#f86167". */
  color: string;
  /** New records begin with it. */
  autoAssignToNewRecords: boolean;
}

/** One part of an amount that is split. */
export interface ExpenseSplitItem {
  title: string;
  /** With VAT. */
  totalAmount: number;
  /** The code of its VAT account, or empty. Some answers hold it as a number. */
  vatAccCode: string | number;
  vatId: string;
  vatAmount: number;
}

/** What both kinds have in common as they are sent. Dates are epoch milliseconds. */
interface ExpenseFacts {
  name: string;
  description: string;
  date: number | null;
  /** With VAT. */
  amount: number;
  /** The VAT in the amount. */
  tax: number;
  currency: string;
  expenseItems: ExpenseSplitItem[];
  labels: ExpenseIncomeLabel[];
  /** Media ids; an edited record also sends back the addresses that it was read with. */
  attachments: string[];
  customerId: string;
  category: string;
  subCategory: string;
  paid: boolean;
  paymentDeadLine: number | null;
  paymentType: string;
  frequency: string;
  notification: string;
}

/** An expense, or an income, as it is sent with its voucher. A number that is empty is given by the server. */
export interface ExpenseBody extends ExpenseFacts {
  expenseNumber?: string;
  incomeNumber?: string;
  toWho?: string;
  fromWho?: string;
  /** A new one names its year and its module; an edited one is sent back as it was read, with new lines. */
  voucherInfo: Partial<Voucher> & Pick<Voucher, 'description' | 'createDate' | 'voucherItems'>;
}

/** An expense, or an income when `isIncome`, as the server lists it. */
export interface Expense extends Partial<Omit<ExpenseBody, 'voucherInfo'>> {
  _id: string;
  name: string;
  amount: number;
  createDate?: number;
  isIncome?: boolean;
  voucherId?: string;
}

type Page = { items: Expense[] };

/** `query` holds further pairs, each beginning with "&". */
const list =
  (name: string, isIncome: boolean) =>
  (companyId: string, page = 0, query = '') =>
    apiRequest<Page>(name, {
      path: path`/expense/list/${companyId}?page=${page}&pageSize=10&isIncome=${String(isIncome)}` + query,
    });
export const getExpenseList = list('getExpenseList', false);
export const getIncomeList = list('getIncomeList', true);
export const filterSortExpense = list('filterSortExpense', false);
export const filterSortIncome = list('filterSortIncome', true);

/** The number that the next record will get. */
export const getExpenseNumber = (companyId: string) =>
  apiRequest<{ expenseNumber: string }>('getExpenseNumber', { path: path`/expense/expense-number/${companyId}` });
export const getIncomeNumber = (companyId: string) =>
  apiRequest<{ incomeNumber: string }>('getIncomeNumber', { path: path`/income/income-number/${companyId}` });

const create = (name: string, kind: 'expense' | 'income') => (companyId: string, body: ExpenseBody) =>
  apiRequest<{ _id: string }>(name, { method: 'POST', path: path`/${kind}/create/${companyId}`, body });
export const createExpense = create('createExpense', 'expense');
export const createIncome = create('createIncome', 'income');

const update = (name: string, kind: 'expense' | 'income') => (companyId: string, id: string, body: ExpenseBody) =>
  apiRequest(name, { method: 'PUT', path: path`/${kind}/update/${companyId}/${id}`, body });
export const updateExpense = update('updateExpense', 'expense');
export const updateIncome = update('updateIncome', 'income');

const remove = (name: string, kind: 'expense' | 'income') => (companyId: string, id: string) =>
  apiRequest(name, { method: 'DELETE', path: path`/${kind}/delete/${companyId}/${id}` });
export const deleteExpense = remove('deleteExpense', 'expense');
export const deleteIncome = remove('deleteIncome', 'income');

/* Labels */

const labelList = (name: string) => (companyId: string) =>
  apiRequest<{ items: ExpenseIncomeLabel[] }>(name, { path: path`/expense-label/list/${companyId}` });
export const getExpenseLabelList = labelList('getExpenseLabelList');
export const getIncomeLabelList = labelList('getIncomeLabelList');

const createLabel =
  (operation: string) => (companyId: string, name: string, color: string, autoAssignToNewRecords: boolean) =>
    apiRequest(operation, {
      method: 'POST',
      path: path`/expense-label/create/${companyId}`,
      body: { name, color, autoAssignToNewRecords },
    });
export const createExpenseLabel = createLabel('createExpenseLabel');
export const createIncomeLabel = createLabel('createIncomeLabel');

const deleteLabel = (name: string) => (companyId: string, labelId: string) =>
  apiRequest(name, { method: 'DELETE', path: path`/expense-label/delete/${companyId}/${labelId}` });
export const deleteExpenseLabel = deleteLabel('deleteExpenseLabel');
export const deleteIncomeLabel = deleteLabel('deleteIncomeLabel');

/* Codes by which lists are filtered, each a text key */

const codes = (name: string, address: string) => () => apiRequest<{ items: string[] }>(name, { path: address });
export const getExpenseNofiticationTypes = codes('getExpenseNofiticationTypes', '/expense/notification-items');
export const getExpensePaymentTypes = codes('getExpensePaymentTypes', '/expense/payment-types');
export const getExpenseFrequencyTypes = codes('getExpenseFrequencyTypes', '/expense/frequency-items');
export const getIncomeNofiticationTypes = codes('getIncomeNofiticationTypes', '/income/notification-items');
export const getIncomePaymentTypes = codes('getIncomePaymentTypes', '/income/payment-types');
export const getIncomeFrequencyTypes = codes('getIncomeFrequencyTypes', '/income/frequency-items');

// No screen calls these.
const updateLabel =
  (operation: string) =>
  (companyId: string, labelId: string, name: string, color: string, autoAssignToNewRecords: boolean) =>
    apiRequest(operation, {
      method: 'PUT',
      path: path`/expense-label/update/${companyId}/${labelId}`,
      body: { name, color, autoAssignToNewRecords },
    });
export const updateExpenseLabel = updateLabel('updateExpenseLabel');
export const updateIncomeLabel = updateLabel('updateIncomeLabel');
export const getExpenseDefaultCats = () =>
  apiRequest('getExpenseDefaultCats', { path: '/expense-categories/default-list' });
export const getIncomeDefaultCats = () =>
  apiRequest('getIncomeDefaultCats', { path: '/income-categories/default-list' });
const customCategories = (name: string, kind: string) => (companyId: string) =>
  apiRequest(name, { path: path`/${kind}-categories/list`, query: { companyId } });
export const getExpenseCustomCats = customCategories('getExpenseCustomCats', 'expense');
export const getIncomeCustomCats = customCategories('getIncomeCustomCats', 'income');
const createCategory = (name: string, kind: string) => (companyId: string, title: string, subCategories: unknown[]) =>
  apiRequest(name, {
    method: 'POST',
    path: path`/${kind}-categories/create/${companyId}`,
    body: { title, subCategories },
  });
export const createExpenseCustomCategory = createCategory('createExpenseCustomCategory', 'expense');
export const createIncomeCustomCategory = createCategory('createIncomeCustomCategory', 'income');
const updateCategory =
  (name: string, kind: string) => (companyId: string, title: string, subCategories: unknown[], categoryId: string) =>
    apiRequest(name, {
      method: 'PUT',
      path: path`/${kind}-categories/update/${companyId}/${categoryId}`,
      body: { title, subCategories },
    });
export const updateExpenseCustomCategory = updateCategory('updateExpenseCustomCategory', 'expense');
export const updateIncomeCustomCategory = updateCategory('updateIncomeCustomCategory', 'income');
const uploadAttachment =
  (name: string, kind: string) => (companyId: string, id: string, uri: string, fileName: string, type: string) =>
    uploadPicture(name, path`/upload/${kind}-attachments/${companyId}/${id}`, uri, fileName, type);
export const uploadExpenseAttachment = uploadAttachment('uploadExpenseAttachment', 'expense');
export const uploadIncomeAttachment = uploadAttachment('uploadIncomeAttachment', 'income');
const deleteAttachment = (name: string, kind: string) => (companyId: string, id: string, url: string) =>
  deletePicture(name, path`/upload/${kind}-attachments/${companyId}/${id}`, url);
export const deleteExpenseAttachment = deleteAttachment('deleteExpenseAttachment', 'expense');
export const deleteIncomeAttachment = deleteAttachment('deleteIncomeAttachment', 'income');
const attachmentUrl = (name: string, kind: string) => (companyId: string, id: string) =>
  apiRequest(name, { path: path`/${kind}/attachment-url/${companyId}/${id}` });
export const getExpenseAttachmentUrl = attachmentUrl('getExpenseAttachmentUrl', 'expense');
export const getIncomeAttachmentUrl = attachmentUrl('getIncomeAttachmentUrl', 'income');
const duplicate = (name: string, kind: string) => (companyId: string, id: string) =>
  apiRequest(name, { method: 'POST', path: path`/${kind}/duplicate/${companyId}/${id}` });
export const duplicateExpense = duplicate('duplicateExpense', 'expense');
export const duplicateIncome = duplicate('duplicateIncome', 'income');
