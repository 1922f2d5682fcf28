import { path } from '@/core/request/apiRequest';
import { neoBankApi, type BankId } from '@/core/request/neoBankApi';

/** A deposit of the bank customer. Its codes are text keys. */
export interface DepositBean {
  /** Four groups of digits, joined by "-": branch, type, customer, serial. Cards have "." in their place. */
  depositNumber: string;
  ibanNumber: string;
  depositTitle: string;
  /** Rials. */
  balance: number;
  availableBalance: number;
  depositStatus: 'OPEN' | 'CLOSED' | 'BLOCKED';
  depositType: string;
  group: string;
  personality: string;
  signature: string;
  owner: string;
  /** The holder's customer number. */
  referenceCif: string;
  /** As the bank writes dates: `convertBankDateToMiliseconds` reads it. */
  inaugurationDate: string;
}

/** The files that the business has attached to a statement line. */
export interface StatementAttachmentMeta {
  _id: string;
  /** The line's `statementId`. */
  transactionId: string;
  companyId: string;
  /** Addresses; they are written as media ids. */
  attachments: string[];
}

export interface StatementBean {
  statementId: string;
  /** Rials; below zero is money that left the deposit. */
  transferAmount: number;
  /** As the bank writes dates. */
  date: string;
  /** The bank's text, and after " +++ " the user's note when there is one. */
  description: string;
  /** The deposit's balance after this transaction. */
  balance: number;
  referenceNumber?: string;
  serial?: string;
  transactionMeta?: StatementAttachmentMeta;
}

/** A key is sent when it differs from what an unfiltered list has. */
export interface StatementFilter {
  description?: string;
  action?: 'DEBIT' | 'CREDIT';
  /** As `convertMillisecondsToBankDate` writes them. */
  fromDate?: string;
  toDate?: string;
  order?: 'DESC' | 'ASC';
}

interface DepositList {
  data: { result?: { depositBeans?: DepositBean[] } };
}

interface StatementPage {
  data: { result?: { statementBeans?: StatementBean[]; hasMoreItem?: boolean } };
}

const PAGE_LENGTH = 10;
const pageOf = (page: number) => ({ length: PAGE_LENGTH, offset: page * PAGE_LENGTH });

export const getDeposits = (bankId: BankId) =>
  neoBankApi<DepositList>('getDeposits', {
    bankId,
    path: '/neobank/deposits?length=100',
    on422: 'repeat',
    without: 'accept',
  });

/** The deposits that the owner of the connection lets the signed-in member see. It needs no bank session. */
export const getDepositsAccountant = (bankId: BankId, bankAccountId: string) =>
  neoBankApi<DepositList>('getDepositsAccountant', {
    bank: 'id',
    bankId,
    path: path`/neobank/general/accounting/deposits/${bankAccountId}?length=100`,
    on422: 'fail',
  });

export const getDepositBalance = (bankId: BankId, depositNumber: string) =>
  neoBankApi('getDepositBalance', {
    method: 'POST',
    bankId,
    path: '/neobank/deposit/balance',
    body: { depositNumber },
    on422: 'repeat',
  });

/** With a business's id, each line comes with the files that this business has attached. */
export const getDepositStatement = (
  bankId: BankId,
  depositNumber: string,
  page = 0,
  filters: StatementFilter = {},
  companyId?: string,
) =>
  neoBankApi<StatementPage>('getDepositStatement', {
    method: 'POST',
    bankId,
    path: '/neobank/deposit/statement',
    body: { depositNumber, ...pageOf(page), ...filters, companyId },
    on422: 'repeat',
  });

export const filterDepositStatement = (bankId: BankId, depositNumber: string, filters: StatementFilter, page = 0) =>
  neoBankApi<StatementPage>('filterDepositStatement', {
    method: 'POST',
    bankId,
    path: '/neobank/deposit/statement',
    body: { depositNumber, ...pageOf(page), ...filters },
    on422: 'repeat',
  });

export const getDepositStatementAccountant = (
  bankAccountId: string,
  bankId: BankId,
  depositNumber: string,
  cif: string,
  page = 0,
  filters: StatementFilter = {},
) =>
  neoBankApi<StatementPage>('getDepositStatementAccountant', {
    method: 'POST',
    bank: 'id',
    bankId,
    path: path`/neobank/general/accounting/deposit/statement/${bankAccountId}`,
    body: { cif, depositNumber, ...pageOf(page), ...filters },
    on422: 'fail',
  });

/** `note` is " +++ " and what the user wrote; an empty one removes the note. */
export const addNoteToStatement = (bankId: BankId, depositNumber: string, statementId: string, note: string) =>
  neoBankApi('addNoteToStatement', {
    method: 'POST',
    bankId,
    path: '/neobank/deposit/statement/note',
    body: { depositNumber, statementId, note },
  });

export const getStatementAttachement = (companyId: string, statementId: string) =>
  neoBankApi<{ data: StatementAttachmentMeta }>('getStatementAttachement', {
    bank: 'none',
    path: path`/neobank/${companyId}/transaction-metas/${statementId}`,
    on422: 'repeat',
  });

/** `attachments` are media ids. */
export const createStatementAttachment = (companyId: string, transactionId: string, attachments: string[]) =>
  neoBankApi('createStatementAttachment', {
    method: 'POST',
    bank: 'none',
    path: path`/neobank/${companyId}/transaction-metas/`,
    body: { transactionId, companyId, attachments },
  });

/** `attachments` is the whole new list of media ids. */
export const updateStatementAttachment = (companyId: string, statementId: string, attachments: string[]) =>
  neoBankApi('updateStatementAttachment', {
    method: 'PUT',
    bank: 'none',
    path: path`/neobank/${companyId}/transaction-metas/${statementId}`,
    body: { attachments },
  });
