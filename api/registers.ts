import { apiRequest, path } from '@/core/request/apiRequest';

/** A named rate of VAT. */
export interface VatAccount {
  _id: string;
  companyId: string;
  vatName: string;
  /** Percent. */
  vatRate: number;
  /** The account's sub-ledger in the chart of accounts. */
  accCode: number;
  description?: string;
}

export type VatAccountBody = Pick<VatAccount, 'companyId' | 'vatName' | 'vatRate'>;

export const getVatList = (companyId: string) =>
  apiRequest<{ itemInfo: VatAccount[] }>('getVatList', {
    path: path`/accounting/list-vat/${companyId}`,
    without: 'noCache',
  });

export const createVatAccount = (vatAccount: VatAccountBody) =>
  apiRequest('createVatAccount', {
    method: 'POST',
    path: '/accounting/create-vat',
    body: vatAccount,
    without: 'noCache',
  });

/** Takes the record whole. */
export const updateVatAccount = (companyId: string, vatAccountId: string, vatAccount: VatAccount) =>
  apiRequest('updateVatAccount', {
    method: 'PUT',
    path: path`/accounting/update-vat/${companyId}/${vatAccountId}`,
    body: vatAccount,
    without: 'noCache',
  });

/** What the records of all registers have. */
interface RegisterRecord {
  _id: string;
  companyId: string;
  /** The record's sub-ledger in the chart of accounts. */
  accCode: number;
}

/** An account of the business at a bank. */
export interface AccountingBankAccount extends RegisterRecord {
  accountName: string;
  bankName: string;
  accountNumber?: string;
  cardNumber?: string;
  branchName?: string;
  description?: string;
}

export interface CashAccount extends RegisterRecord {
  name: string;
  description?: string;
}

export interface PettyCashAccount extends CashAccount {
  companyFinancialYearId?: string;
}

/** A customer to whom a part of the business belongs. */
export interface CompanyOwner extends RegisterRecord {
  customerId: string;
  customerDisplayName: string;
  percent: number;
  type?: 'INDIVIDUAL' | 'BUSINESS';
  avatarUrl?: string | null;
}

/** What a form sends of a record: a new one names its business. */
type BodyOf<Row extends RegisterRecord> = Omit<Row, '_id' | 'accCode'>;

export type BankAccountBody = BodyOf<AccountingBankAccount>;
export type CashAccountBody = BodyOf<CashAccount>;
export type PettyCashAccountBody = BodyOf<PettyCashAccount>;
export type CompanyOwnerBody = Pick<CompanyOwner, 'companyId' | 'customerId' | 'percent'>;

/** The operations of a register; each is given its own name. A change takes the record whole. */
const register = <Row extends RegisterRecord>(kind: string) => ({
  list: (name: string) => (companyId: string) =>
    apiRequest<{ itemInfo: Row[] }>(name, { path: path`/accounting/list-${kind}/${companyId}` }),
  create: (name: string) => (record: BodyOf<Row>) =>
    apiRequest(name, { method: 'POST', path: path`/accounting/create-${kind}`, body: record }),
  update: (name: string) => (companyId: string, id: string, record: Row) =>
    apiRequest(name, { method: 'PUT', path: path`/accounting/update-${kind}/${companyId}/${id}`, body: record }),
});

const banks = register<AccountingBankAccount>('bank-account');
export const getBankList = banks.list('getBankList');
export const createBankAccount = banks.create('createBankAccount');
export const updateBankAccount = banks.update('updateBankAccount');

const cashBoxes = register<CashAccount>('cash');
export const getCashList = cashBoxes.list('getCashList');
export const createCashAccount = cashBoxes.create('createCashAccount');
export const updateCashAccount = cashBoxes.update('updateCashAccount');

const pettyCash = register<PettyCashAccount>('petty-cash');
export const getPettyCashList = pettyCash.list('getPettyCashList');
export const createPettyCashAccount = pettyCash.create('createPettyCashAccount');
export const updatePettyCashAccount = pettyCash.update('updatePettyCashAccount');

export const getCompanyOwners = (companyId: string) =>
  apiRequest<{ itemInfo: CompanyOwner[] }>('getCompanyOwners', {
    path: path`/accounting/list-company-owners/${companyId}`,
  });

export const createCompanyOwner = (owner: CompanyOwnerBody) =>
  apiRequest('createCompanyOwner', { method: 'POST', path: '/accounting/create-company-owner', body: owner });

export const updateCompanyOwner = (companyId: string, ownerId: string, percent: number) =>
  apiRequest('updateCompanyOwner', {
    method: 'PUT',
    path: path`/accounting/update-company-owner/${companyId}/${ownerId}`,
    body: { percent },
  });
