import { path } from '@/core/request/apiRequest';
import { neoBankApi } from '@/core/request/neoBankApi';
import type { BankAccessEntry, BusinessUserBankAccount } from '@/core/stores/types';

/** What a new connection is made of. */
export type NewBankAccount = Pick<BusinessUserBankAccount, 'bankId' | 'cif' | 'accountTitle' | 'accountDepositNumbers'>;

export const getBusinessUserBanks = (companyId: string) =>
  neoBankApi<{ itemInfo: BusinessUserBankAccount[] }>('getBusinessUserBanks', {
    bank: 'none',
    path: path`/company/${companyId}/bank-accounts/v2`,
    on422: 'repeat',
    timeoutText: 'getBusinessUserBanks fetch aborted',
  });

export const addBusinessUserBanks = (
  companyId: string,
  { bankId, cif, accountTitle, accountDepositNumbers }: NewBankAccount,
) =>
  neoBankApi('addBusinessUserBanks', {
    method: 'POST',
    bank: 'token',
    path: path`/company/${companyId}/bank-accounts/v2`,
    body: { bankId, cif, accountTitle, accountDepositNumbers },
  });

export const updateBusinessUserBankAccount = (
  bankAccountId: string,
  changes: { accountTitle?: string; accountDepositNumbers: string[] },
) =>
  neoBankApi('updateBusinessUserBankAccount', {
    method: 'PATCH',
    bank: 'token',
    path: path`/company/bank-accounts/${bankAccountId}/v2`,
    body: changes,
  });

/** Works without a bank session too. */
export const disbaleBusinessUserBankAccount = (bankAccountId: string) =>
  neoBankApi('disbaleBusinessUserBankAccount', {
    method: 'PATCH',
    bank: 'token',
    path: path`/company/bank-accounts/${bankAccountId}/disable`,
  });

export const getStaffAccessToBank = (companyId: string) =>
  neoBankApi('getStaffAccessToBank', {
    bank: 'none',
    path: path`/company/${companyId}/accounting/bank-accounts`,
    on422: 'repeat',
    timeoutText: 'getStaffAccessToBank fetch aborted',
  });

const setAccess = (name: string) => (bankAccountId: string, access: BankAccessEntry) =>
  neoBankApi(name, {
    method: 'POST',
    bank: 'none',
    path: path`/company/bank-accounts/${bankAccountId}/users`,
    body: access,
  });

export const giveAccessToAccountant = setAccess('giveAccessToAccountant');
/** Replaces the member's whole entry. */
export const updateAccessToAccountant = setAccess('updateAccessToAccountant');

export const deleteAccountantAccess = (bankAccountId: string, userId: string) =>
  neoBankApi('deleteAccountantAccess', {
    method: 'DELETE',
    bank: 'none',
    path: path`/company/bank-accounts/${bankAccountId}/users/${userId}`,
  });
