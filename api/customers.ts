import { apiRequest, path } from '@/core/request/apiRequest';

export interface CustomerAddress {
  street1: string;
  street2: string;
  city: string;
  countryRegion: string;
  state: string;
  zipCode: string;
  phone: string;
}

/** A contact point of a business customer. */
export interface CustomerContact {
  /** "MR" or "MS". */
  salutation?: string;
  firstName: string;
  lastName: string;
  email?: string;
  workPhone?: string;
  mobile?: string;
  designation?: string;
  department?: string;
}

/** A group of the business's people. */
export interface CrmGroup {
  _id: string;
  title: string;
  /** How many people are in it. */
  count?: number;
}

export type CustomFieldType = 'TEXT' | 'NUMBER' | 'DATE' | 'BOOLEAN' | 'LINK';

/** A field that the business adds to its records of one use case. */
export interface CustomField {
  fieldId: string;
  name: string;
  type: CustomFieldType;
}

/** A DATE is epoch milliseconds, a NUMBER may also be a numeric text. */
export interface CustomFieldValue extends CustomField {
  value: string | number | boolean | null;
}

/** What the business adds records with fields of its own to. */
export type CustomFieldUseCase = 'CUSTOMER' | 'ITEM';

/** A note on a customer. Unlike all other records it is known by `id`. */
export interface CustomerComment {
  id: string;
  /** The member of the business who wrote it. */
  creatorId: string;
  createDate: number;
  description: string;
}

export interface ClubInvitation {
  _id: string;
  email: string;
  status: 'PENDING' | 'ACCEPT';
}

/** One side of a customer's account in a financial year. */
export interface CustomerLedgerSide {
  totalCurrentBalance?: number;
  totalAmount?: number;
}

export interface CustomerTransactionTotals {
  invoicesPriceOfCustomer?: number;
  invoicesAllCustomerPayments?: number;
  purchaseInvoicesPriceOfCustomer?: number;
  purchaseInvoicesAllCustomerPayments?: number;
  netBalance?: number;
}

export type CustomerType = 'INDIVIDUAL' | 'BUSINESS';

/** A person or organisation that the business deals with, or one of its own people. */
export interface Customer {
  _id: string;
  companyId: string;
  type: CustomerType;
  /** One of the business's own people: an employee, a partner, an investor. */
  isEmployee: boolean;
  /** "CUSTOMER", or for the business's own people "EMPLOYEE", "PARTNER", "INVESTOR" or "OTHER". */
  customerCategory: string;
  /** "MR", "MS" or "DR", or the name prefix of a phone contact. */
  salutation?: string;
  firstName?: string;
  lastName?: string;
  companyName?: string;
  /** The name in lists, pickers and documents; never empty. */
  customerDisplayName: string;
  email?: string;
  phone?: string;
  mobile?: string;
  nationalId?: string;
  economicId?: string;
  employeeTitle?: string;
  /** Sent: a media id, or what was read before. Read: an address to show. */
  avatarUrl?: string | null;
  crmGroupId?: string[];
  customFields?: CustomFieldValue[];
  billingAddress?: CustomerAddress;
  shippingAddress?: CustomerAddress;
  contacts?: CustomerContact[];
  contactPerson?: CustomerContact;
  /** The customer's sub-ledger in the chart of accounts. */
  accCode?: number;
  comments?: CustomerComment[];
  /** An information-request link of the customer is open. */
  rfiUpdatable?: boolean;
  createDate?: number;
}

/** What a form sends of a customer. */
export type CustomerBody = Partial<Omit<Customer, '_id' | 'accCode' | 'comments' | 'rfiUpdatable' | 'createDate'>>;

/** How the business's people divide up. Those without a category have `_id` null or empty. */
export interface ClientReport {
  totalCount?: number;
  totalCountByType?: { _id: string | null; count: number }[];
  totalCountByCategory?: { _id: string | null; count: number }[];
  totalCountByCrmGroupWithNames?: { title: string; count: number }[];
}

export interface CustomerPage {
  data: Customer[];
  totalCount?: number;
  totalPages?: number;
  itemInfo: { customers: Customer[] };
}

export const getCustomerTypes = (companyId: string) =>
  apiRequest<{ data: CustomerType[] }>('getCustomerTypes', { path: path`/c/${companyId}/customers/types` });

export const getCustomerCategories = (companyId: string) =>
  apiRequest<{ data: string[] }>('getCustomerCategories', { path: path`/c/${companyId}/customers/categories` });

export const createCustomer = (customer: CustomerBody, companyId: string) =>
  apiRequest<{ data: Customer }>('createCustomer', {
    method: 'POST',
    path: path`/c/${companyId}/customers`,
    body: customer,
  });

const internalPair = (isEmployee: boolean | null) => (isEmployee === null ? '' : `&isEmployee=${isEmployee}`);

/** `query` holds further pairs, each after an "&", already escaped. */
export const getCustomerList = (companyId: string, page = 0, query = '', isEmployee: boolean | null = null) =>
  apiRequest<CustomerPage>('getCustomerList', {
    path: `${path`/c/${companyId}/customers`}?&page=${page}&pageSize=10${internalPair(isEmployee)}${query}`,
  });

export const searchCustomerByName = (companyId: string, page = 0, fullName = '') =>
  apiRequest<CustomerPage>('searchCustomerByName', {
    path: `${path`/c/${companyId}/customers`}?&page=${page}&pageSize=10${fullName && path`&fullName=${fullName}`}`,
  });

/** `query` holds the pairs of the order and the filters, already escaped. */
export const filterSortCustomer = (
  companyId: string,
  page: number | undefined,
  query: string,
  isEmployee: boolean | null = null,
) =>
  apiRequest<CustomerPage>('filterSortCustomer', {
    path: `${path`/c/${companyId}/customers`}?page=${page ?? 0}&pageSize=10${internalPair(isEmployee)}&${query}`,
  });

export const getCustomerDetail = (companyId: string, customerId: string) =>
  apiRequest<{ data: Customer }>('getCustomerDetail', { path: path`/c/${companyId}/customers/${customerId}` });

export const updateCustomer = (companyId: string, customerId: string, customer: CustomerBody) =>
  apiRequest('updateCustomer', {
    method: 'PATCH',
    path: path`/c/${companyId}/customers/${customerId}`,
    body: customer,
  });

export const deleteCustomer = (companyId: string, customerId: string) =>
  apiRequest('deleteCustomer', { method: 'DELETE', path: path`/c/${companyId}/customers/${customerId}` });

export const getClientReports = (companyId: string) =>
  apiRequest<{ report: ClientReport }>('getClientReports', { path: path`/customer/report/?companyId=${companyId}` });

/** `filterQuery` holds the pairs of the filters, each after an "&", already escaped. The answer may take its time. */
const askForCsv = (name: string) => (companyId: string, filterQuery: string) =>
  apiRequest<{ url: string }>(name, {
    path: path`/customer/exportToCsv/?companyId=${companyId}` + filterQuery,
    timeout: 0,
  });
export const exportCustomer = askForCsv('exportCustomer');
export const exportCustomerCsv = askForCsv('exportCustomerCsv');

const ledgerSide =
  (name: string, side: 'debit' | 'credit') => (companyId: string, yearId: string, accCode: string | number) =>
    apiRequest<{ itemInfo: CustomerLedgerSide }>(name, {
      path: `/gl/customer/${side}/${path`${companyId}/${yearId}/${accCode}`}`,
    });
export const getClientDebit = ledgerSide('getClientDebit', 'debit');
export const getClientCredit = ledgerSide('getClientCredit', 'credit');

export const getCRMGroupList = (companyId: string) =>
  apiRequest<{ itemInfo: CrmGroup[] }>('getCRMGroupList', { path: path`/crmgroup/list/${companyId}/` });

export const createCRMGroup = (companyId: string, title: string) =>
  apiRequest<{ itemInfo: { _id: string } }>('createCRMGroup', {
    method: 'POST',
    path: path`/crmgroup/create/${companyId}/`,
    body: { title },
  });

export const updateCRMGroup = (companyId: string, groupId: string, title: string) =>
  apiRequest('updateCRMGroup', {
    method: 'PUT',
    path: path`/crmgroup/update/${companyId}/${groupId}`,
    body: { title },
  });

export const deleteCRMGroup = (companyId: string, groupId: string) =>
  apiRequest('deleteCRMGroup', { method: 'DELETE', path: path`/crmgroup/delete/${companyId}/${groupId}` });

export const createCustomerComment = (companyId: string, customerId: string, description: string) =>
  apiRequest('createCustomerComment', {
    method: 'POST',
    path: path`/c/${companyId}/customers/${customerId}/comments`,
    body: { description },
  });

export const getCustomerCommentList = (companyId: string, customerId: string, search = '') =>
  apiRequest<{ itemInfo: { items: CustomerComment[] } }>('getCustomerCommentList', {
    path: path`/customer/list-comment/${companyId}/${customerId}?search=${search}&pageSize=50`,
  });

export const updateCustomerComment = (companyId: string, customerId: string, commentId: string, description: string) =>
  apiRequest('updateCustomerComment', {
    method: 'PATCH',
    path: path`/c/${companyId}/customers/${customerId}/comments/${commentId}`,
    body: { description },
  });

export const deleteCustomerComment = (companyId: string, customerId: string, commentId: string) =>
  apiRequest('deleteCustomerComment', {
    method: 'DELETE',
    path: path`/c/${companyId}/customers/${customerId}/comments/${commentId}`,
  });

export const getCustomFields = (companyId: string, useCase: CustomFieldUseCase) =>
  apiRequest<{ itemInfo: { fields: CustomField[] } }>('getCustomFields', {
    path: path`/custom-field/get/${companyId}/${useCase}`,
  });

/** Answers with every field of the use case. */
export const createCustomField = (
  companyId: string,
  useCase: CustomFieldUseCase,
  name: string,
  type: CustomFieldType,
) =>
  apiRequest<{ itemInfo: { fields: CustomField[] } }>('createCustomField', {
    method: 'POST',
    path: path`/custom-field/add/${companyId}`,
    body: { useCase, newField: { name, type } },
  });

export const deleteCustomField = (companyId: string, useCase: CustomFieldUseCase, fieldId: string) =>
  apiRequest('deleteCustomField', {
    method: 'DELETE',
    path: path`/custom-field/delete/${companyId}/${useCase}/${fieldId}`,
  });

/** `cId` is the token in the link by which customers fill in their own record. */
export const getCustomerRfiLink = (companyId: string, customerId: string) =>
  apiRequest<{ cId: string }>('getCustomerRfiLink', {
    path: path`/customer/rfi-token/${companyId}/${customerId}`,
    timeoutText: 'getCustomerRfiLink fetch aborted',
  });

export const cancelRFILink = (companyId: string, customerId: string) =>
  apiRequest('cancelRFILink', { method: 'DELETE', path: path`/customer/rfi-token/${companyId}/${customerId}` });

export const createClubInvitation = (companyId: string, customerId: string, email: string) =>
  apiRequest('createClubInvitation', {
    method: 'POST',
    path: path`/customer-club-invitation/create/${companyId}`,
    body: { customerId, email },
  });

export const getClubInvitations = (companyId: string) =>
  apiRequest<{ data: ClubInvitation[] }>('getClubInvitations', {
    path: path`/customer-club-invitation/company-read/${companyId}`,
  });

export const deleteClubInvitaion = (companyId: string, invitationId: string) =>
  apiRequest('deleteClubInvitaion', {
    method: 'DELETE',
    path: path`/customer-club-invitation/delete/${companyId}/${invitationId}`,
  });

export const getCustomerTotalTransactions = (companyId: string, customerId: string) =>
  apiRequest<{ data: CustomerTransactionTotals }>('getCustomerTotalTransactions', {
    path: path`/reports/total-transactions/${companyId}/${customerId}`,
  });
