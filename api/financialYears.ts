import { apiRequest, path } from '@/core/request/apiRequest';
import type { Company, FinancialYear } from '@/core/stores/types';

/** A new year, and where its chart of accounts comes from. */
export interface CreateFinancialYearPayload {
  title: string;
  fromDate: number;
  toDate: number;
  default: boolean;
  selected: boolean;
  /** The category of its chart; "GENERAL" when none was chosen. */
  defaultCoa: string;
  /** The year whose chart is copied; empty when none is. */
  copyFromAnotherFinancialYear: string;
  /** The business of that year, when it is another one. */
  copyFromCompanyId?: string;
  industryTemplateId?: string;
}

export const getFinancialYears = (companyId: string) =>
  apiRequest<{ itemInfo: FinancialYear[] }>('getFinancialYears', {
    path: path`/company/list-financial-years/${companyId}`,
  });

export const setDefaultFinancialYear = (companyId: string, fyId: string) =>
  apiRequest('setDefaultFinancialYear', {
    method: 'PUT',
    path: path`/company/set-default-financial-year/${companyId}/${fyId}`,
  });

/** The business's record lists deleted years too, marked as such. */
export const deleteFinancialYear = (companyId: string, fyId: string) =>
  apiRequest<{ itemInfo: Company }>('deleteFinancialYear', {
    method: 'DELETE',
    path: path`/company/delete-financial-year/${companyId}/${fyId}`,
  });

export const createFinancialYear = (companyId: string, payload: CreateFinancialYearPayload) =>
  apiRequest<{ itemInfo: Company }>('createFinancialYear', {
    method: 'POST',
    path: path`/company/create-financial-year/${companyId}`,
    body: payload,
  });
