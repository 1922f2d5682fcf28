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
