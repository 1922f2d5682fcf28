import { apiRequest, path, type ApiEnvelope } from '@/core/request/apiRequest';
import { deletePicture, uploadPicture } from '@/core/request/pictureRequests';
import type { BusinessInvitation, BusinessSettings, Company, RolesList } from '@/core/stores/types';

/** What a new business is made from. */
export interface CompanyCreateBody {
  name: string;
  industry: string;
  address: string;
  phone: string;
  mobile: string;
  taxId: string;
  website: string;
  socialNetworks: { title: string; link: string }[];
  accountingSetting: {
    /** One year here; the business keeps a list of them. */
    financialYear: {
      title: string;
      fromDate: number | null;
      toDate: number | null;
      generalCategory: 'GENERAL';
      subCategory: 'GENERAL';
    };
    inventoryManagementSystem: 'PERIODIC';
    inventoryValuationSystem: 'FIFO';
  };
}

export interface CompanyStatistics {
  customersCount?: number;
  itemsCount?: number;
  invoicesCount?: number;
  paymentMethodsCount?: number;
  /** The partner-bank accounts linked to the business. */
  neoBankACounts?: number;
  hasSharedPeloraPay?: boolean;
  hasDedicatedPeloraPayPaymentGateway?: boolean;
}

/** An invitation that a business sent to a prospective member. */
export interface StaffInvitation {
  _id: string;
  email?: string;
  mobile?: string;
  role: string;
  /** "SUBMITTED" once accepted. */
  status: 'PENDING' | 'SUBMITTED' | 'REJECTED';
  deleted?: boolean;
  createDate: number;
}

export interface StaffInvitationBody {
  inviteChannel?: 'EMAIL' | 'SMS';
  email?: string;
  /** "0" and ten digits. */
  mobile?: string;
  role: string;
}

/** One member of a business. */
export interface StaffMember {
  _id: string;
  fullname?: string;
  firstname?: string;
  lastname?: string;
  email?: string;
  mobile?: string;
  role?: string;
  status?: StaffInvitation['status'];
  /** In the team no more: only named where they have done something. */
  hasLeft?: boolean;
}

/** Who did what to one record of a business. */
export interface ActivityLog {
  _id: string;
  action: string;
  creatorUserId?: string;
  createDate: number;
  invoiceNumber?: string;
  info?: {
    creatorUserId?: string;
    name?: string;
    estimateNumber?: string;
    expenseNumber?: string;
    incomeNumber?: string;
    customerDisplayName?: string;
    /** Purchases stand among the invoices. */
    isPurchase?: boolean;
    /** Both are there where a change made the record's total another one; the first alone where the record went. */
    totalBefore?: number;
    totalAfter?: number;
    /** What was paid by a payment that was deleted. */
    deletedPayment?: number;
    /** What a cheque was worth that was deleted, and the goods of a delivery. */
    deletedCheck?: number;
    deletedDelivery?: number;
    /** What somebody owes less for what came back. */
    returned?: number;
  };
}

// Companies

export const getCompanyList = () =>
  apiRequest<{ items: Company[] }>('getCompanyList', {
    path: '/company/list',
    timeoutText: 'getCompanyList fetch aborted',
  });

export const getIndustryList = () =>
  apiRequest<{ items: string[] }>('getIndustryList', { path: '/company/industries', on401: 'expire' });

/** Done only when the reply has both `success` and the new business's `_id`. */
export const createCompany = (body: CompanyCreateBody) =>
  apiRequest<{ _id: string }>('createCompany', { method: 'POST', path: '/company/create', body });

export const updateCompany = (id: string, company: Company) =>
  apiRequest('updateCompany', { method: 'PUT', path: path`/company/update/${id}`, body: company });

export const deleteCompany = (id: string) =>
  apiRequest('deleteCompany', { method: 'DELETE', path: path`/company/delete/${id}` });

export const getCompanyDetails = (id: string) =>
  apiRequest<{ info: Company }>('getCompanyDetails', { path: path`/company/detail/${id}` });

export const getCompanyStatistics = (id: string) =>
  apiRequest<{ data: CompanyStatistics }>('getCompanyStatistics', { path: path`/company/statistics/${id}` });

export const createSampleBusiness = () =>
  apiRequest<{ _id: string }>('createSampleBusiness', { path: '/data-importer/create-sample-company', timeout: 0 });

export const getCompanySignatureUrl = (id: string) =>
  apiRequest<{ url: string }>('getCompanySignatureUrl', { path: path`/company/signature-url/${id}` });

// The business information form links its images through api/media instead of these four.

export const uploadCompanySignature = (id: string, uri: string, name: string, type: string) =>
  uploadPicture('uploadCompanySignature', path`/upload/company-signature/${id}`, uri, name, type);

export const deleteCompanySignature = (id: string) =>
  deletePicture('deleteCompanySignature', path`/upload/company-signature/${id}`);

export const uploadCompanySeal = (id: string, uri: string, name: string, type: string) =>
  uploadPicture('uploadCompanySeal', path`/upload/company-seal/${id}`, uri, name, type);

export const deleteCompanySeal = (id: string) => deletePicture('deleteCompanySeal', path`/upload/company-seal/${id}`);

// Settings and document numbers

export const getBusinessSettings = (companyId: string) =>
  apiRequest<{ info: BusinessSettings }>('getBusinessSettings', {
    path: path`/company/settings/${companyId}`,
    timeoutText: `"getBusinessSettings fetch aborted" - businessId: ${companyId}`,
  });

/** Replaces the whole record, as `setDefaultBusinessSettings` does for a new business. */
export const updateBusinessSettings = (id: string, settings: BusinessSettings) =>
  apiRequest('updateBusinessSettings', { method: 'PUT', path: path`/company/settings/${id}`, body: settings });

export const setDefaultBusinessSettings = (id: string, settings: Omit<BusinessSettings, 'lang'>) =>
  apiRequest('setDefaultBusinessSettings', { method: 'PUT', path: path`/company/settings/${id}`, body: settings });

const savePrefix = (name: string, to: string, body: object) => apiRequest(name, { method: 'PUT', path: to, body });

export const updateInvoicePrefix = (id: string, invoiceNumberPrefix: string) =>
  savePrefix('updateInvoicePrefix', path`/company/invoice-number-prefix/${id}`, { invoiceNumberPrefix });

export const updateEstimatePrefix = (id: string, estimateNumberPrefix: string) =>
  savePrefix('updateEstimatePrefix', path`/company/estimate-number-prefix/${id}`, { estimateNumberPrefix });

export const updateExpensePrefix = (id: string, expenseNumberPrefix: string) =>
  savePrefix('updateExpensePrefix', path`/company/expense-number-prefix/${id}`, { expenseNumberPrefix });

export const updateIncomePrefix = (id: string, incomeNumberPrefix: string) =>
  savePrefix('updateIncomePrefix', path`/company/income-number-prefix/${id}`, { incomeNumberPrefix });

export const updateLiabilityPrefix = (id: string, liabilityNumberPrefix: string) =>
  savePrefix('updateLiabilityPrefix', path`/company/number-prefix/liability/${id}`, { liabilityNumberPrefix });

export const updateAssetPrefix = (id: string, assetNumberPrefix: string) =>
  savePrefix('updateAssetPrefix', path`/company/number-prefix/asset/${id}`, { assetNumberPrefix });

export const updateEquityPrefix = (id: string, equityNumberPrefix: string) =>
  savePrefix('updateEquityPrefix', path`/company/number-prefix/equity/${id}`, { equityNumberPrefix });

export const updateDeliveryNotePrefix = (id: string, invoiceDeliveryNumberPrefix: string) =>
  savePrefix('updateDeliveryNotePrefix', path`/company/invoice-delivery-number-prefix/${id}`, {
    invoiceDeliveryNumberPrefix,
  });

export const updateBusinessLanguage = (id: string, lang: string) =>
  apiRequest('updateBusinessLanguage', { method: 'PUT', path: path`/company/languages/${id}`, body: { lang } });

/** The symbol of each currency by its code. */
export const getCurrencySymbolsList = () =>
  apiRequest<{ currencySymbols: Record<string, string> }>('getCurrencySymbolsList', {
    path: '/company/currency-symbols',
    timeoutText: 'getCurrencySymbolsList fetch aborted',
    on401: 'expire',
  });

export const getTaxTypes = () => apiRequest<{ items: string[] }>('getTaxTypes', { path: '/company/tax-types' });

// Staff and invitations

export const getRolesList = () =>
  apiRequest<{ itemInfo: RolesList }>('getRolesList', { path: '/company-user-request/roles', on401: 'expire' });

/** The invitations sent to the signed-in user. */
export const getBusinessInviteList = () =>
  apiRequest<{ itemInfo: BusinessInvitation[] }>('getBusinessInviteList', {
    path: '/company-user-request/to-me',
    timeoutText: 'getBusinessInviteList fetch aborted',
  });

/** The invitations that a business sent. */
export const getInvitedStaffList = (id: string) =>
  apiRequest<{ itemInfo: StaffInvitation[] }>('getInvitedStaffList', { path: path`/company-user-request/list/${id}` });

export const getCurrentStaffList = (id: string) =>
  apiRequest<{ itemInfo: StaffMember[]; formerStaff?: StaffMember[] }>('getCurrentStaffList', {
    path: path`/company-user-request/list-current-user/${id}`,
  });

export function addStaffMember(id: string, email: string, role: string): Promise<ApiEnvelope | undefined>;
export function addStaffMember(id: string, invitation: StaffInvitationBody): Promise<ApiEnvelope | undefined>;
export function addStaffMember(id: string, invited: string | StaffInvitationBody, emailRole = '') {
  const { inviteChannel, email, mobile, role } =
    typeof invited === 'string' ? { email: invited, role: emailRole } : invited;
  return apiRequest('addStaffMember', {
    method: 'POST',
    path: path`/company-user-request/create/${id}`,
    body: inviteChannel === 'SMS' ? { inviteChannel, mobile, role } : { inviteChannel: 'EMAIL', email, role },
  });
}

export const deleteStaffInvite = (id: string, invitationId: string) =>
  apiRequest('deleteStaffInvite', {
    method: 'DELETE',
    path: path`/company-user-request/delete/${id}/${invitationId}`,
  });

/** With the signed-in user's own id: leaves the business. */
export const deleteStaffMember = (id: string, userId: string) =>
  apiRequest('deleteStaffMember', {
    method: 'DELETE',
    path: path`/company-user-request/delete-current-user/${id}/${userId}`,
  });

export const updateStaffRole = (id: string, userId: string, role: string) =>
  apiRequest('updateStaffRole', {
    method: 'PUT',
    path: path`/company-user-request/update-current-user-role/${id}/${userId}`,
    body: { role },
  });

/** Makes the company's support team a member of the business. */
export const InviteSupportToBusiness = (companyId: string) =>
  apiRequest('InviteSupportToBusiness', {
    method: 'POST',
    path: path`/company-user-request/add-support-user/${companyId}`,
  });

export const acceptBusinessInvite = (invitationId: string) =>
  apiRequest<{ itemInfo: { companyId: string } }>('acceptBusinessInvite', {
    method: 'PUT',
    path: path`/company-user-request/submit/${invitationId}`,
  });

export const rejectBusinessInvite = (invitationId: string) =>
  apiRequest('rejectBusinessInvite', { method: 'PUT', path: path`/company-user-request/reject/${invitationId}` });

// Activity logs, in pages of ten that count from 0

const activityLog = (name: string, logPath: string, page: number, isIncome?: boolean) =>
  apiRequest<{ items: ActivityLog[] }>(name, { path: logPath, query: { page, pageSize: 10, isIncome } });

export const getInvoiceActivityLog = (id: string, page = 0) =>
  activityLog('getInvoiceActivityLog', path`/invoice-history/all/${id}`, page);

export const getEstimateActivityLog = (id: string, page = 0) =>
  activityLog('getEstimateActivityLog', path`/estimate-history/${id}`, page);

export const getItemActivityLog = (id: string, page = 0) =>
  activityLog('getItemActivityLog', path`/item-history/${id}`, page);

export const getCustomerActivityLog = (id: string, page = 0) =>
  activityLog('getCustomerActivityLog', path`/customer-history/${id}`, page);

export const getExpenseActivityLog = (id: string, page = 0) =>
  activityLog('getExpenseActivityLog', path`/expenses-history/${id}`, page, false);

export const getIncomeActivityLog = (id: string, page = 0) =>
  activityLog('getIncomeActivityLog', path`/expenses-history/${id}`, page, true);
