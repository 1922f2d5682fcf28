import { apiRequest, path } from '@/core/request/apiRequest';

/** A province, or a city of one. */
export interface Place {
  code: string;
  name: string;
}

/** Every province. */
export const getStateList = () =>
  apiRequest<{ data: Place[] }>('getStateList', { path: '/ipg-registration/state-list' });

/** The cities of the province with that code. */
export const getCityList = (stateCode: string) =>
  apiRequest<{ data: Place[] }>('getCityList', { path: '/ipg-registration/city-list', query: { stateCode } });

/** A person who applies for a gateway of their own, or a company. */
export type IpgRequestType = 'INDIVIDUAL' | 'BUSINESS';

/*
 * What the steps of such an application collect. Dates are Jalali, as in "1405-03-21". A part that comes from an earlier
 * application may hold further fields, which go back as they came.
 */

/** The payment page. */
export interface IpgTerminalInfo {
  identity: string;
  title: string;
  description: string;
  logoImageMediaId: string;
}

export interface IpgStoreInfo {
  title: string;
  licenseNumber: string;
  licenseExpireDate: string;
  businessClass: string;
  /** The text shown for "RENTAL" or "OWNED" to the user who chose it. */
  propertyType: string;
  rentExpirationDate: string;
  postalCode: string;
  phoneNumber: string;
  address: string;
  email: string;
  cityCode: string | null;
  cityZone: string;
  /** The code of the guild. */
  supplementaryCode: string | null;
  workField: string;
  products: string;
}

export interface IpgContactPerson {
  firstName: string;
  lastName: string;
  nationalId: string;
  jobPosition: string;
  mobileNumber: string;
  phoneNumber: string;
  email: string;
}

export interface IpgWebsiteInfo {
  businessPersianTitle: string;
  businessEnglishTitle: string;
  website: string;
  enamadId: string;
  enamadIssueDate: string;
  enamadExpirationDate: string;
  /** 1 or 2: a text while it is chosen, a number at the server. */
  enamadRateType: string | number;
}

export interface IpgTaxInfo {
  taxTrackingId: string;
  taxEconomicId: string;
}

export interface IpgBankInfo {
  title: string;
  ibanNumber: string;
  /** The deposit's number. */
  accountNumber: string;
  transactionFeePercent: string | number;
  transactionFeeMaxAmount: string | number;
  transactionMaxAmount: string | number;
  branchTitle: string;
  /** A number at the server. */
  branchCode: string | number;
}

export interface IpgPersonalInfo {
  firstName: string;
  lastName: string;
  fatherName: string;
  birthDate: string;
  nationalCode: string;
  birthIssueCity: string;
  identityNumber: string;
  identitySerialNumber: string;
  homeAddress: string;
  phoneNumber: string;
  mobileNumber: string;
  postalCode: string;
}

export interface IpgBusinessInfo {
  title: string;
  registrationNumber: string;
  registrationDate: string;
  class: string;
  /** As a store's. */
  propertyType: string;
  rentExpirationDate: string;
  tavelPostalCode: string;
  phoneNumber: string;
  address: string;
  nationalId: string;
  economicNumber: string;
}

/** The application as it is sent: about a person or a company, never both. */
export interface IpgRegistrationRequest {
  terminalInfo: IpgTerminalInfo;
  storeInfo: IpgStoreInfo;
  contactPersonInfo: IpgContactPerson;
  ipgInfo: IpgWebsiteInfo;
  taxInfo: IpgTaxInfo;
  bankInfo: IpgBankInfo;
  personalInfo?: IpgPersonalInfo;
  businessInfo?: IpgBusinessInfo;
  /** Media ids; empty where no paper was uploaded. */
  documents: Record<string, string>;
  hasRequestedBefore: boolean;
}

/** The business's last application. The server has names of its own for most parts. */
export interface LatestIpgRequest {
  customerType?: string;
  storeInfo?: IpgStoreInfo;
  contactPersonInformation?: IpgContactPerson;
  ipgInformation?: IpgWebsiteInfo;
  taxInformation?: IpgTaxInfo;
  bankInformation?: Partial<IpgBankInfo>;
  personalInfo?: IpgPersonalInfo;
  businessInfo?: IpgBusinessInfo;
  /** As in the answer to the application. */
  documents?: { contractUrl?: string };
  /** Whether the contract is. */
  isConfirmed?: boolean;
}

/** What comes of an application. */
interface SubmittedRequest {
  id: string;
  /** The draft of the contract, a PDF. */
  documents: { contractUrl: string };
}

/** A category of guilds, or one guild. */
export interface Guild {
  code: string;
  businessTitle: string;
}

export const getGuildCategories = () =>
  apiRequest<{ data: Guild[] }>('getGuildCategories', { path: '/ipg-registration/guild-categories' });

/** The guilds of the category with that code. */
export const getSupplementaryCode = (categoryCode: string) =>
  apiRequest<{ data: Guild[] }>('getSupplementaryCode', {
    path: path`/ipg-registration/guild-categories/${categoryCode}/guilds`,
  });

export const getCompanyLatestRequest = (companyId: string) =>
  apiRequest<{ data: LatestIpgRequest }>('getCompanyLatestRequest', { path: path`/ipg-registration/${companyId}` });

/** The first application of a business. */
export const requestIPG = (companyId: string, kind: 'individual' | 'legal', request: IpgRegistrationRequest) =>
  apiRequest<{ data: SubmittedRequest }>('requestIPG', {
    method: 'POST',
    path: path`/ipg-registration/${companyId}/${kind}`,
    body: request,
  });

/** Any further one, of either kind. */
export const updateIpgRequest = (companyId: string, request: IpgRegistrationRequest) =>
  apiRequest<{ data: SubmittedRequest }>('updateIpgRequest', {
    method: 'PUT',
    path: path`/ipg-registration/${companyId}`,
    body: request,
  });

/** Accepts the contract. */
export const submitContractDraft = (companyId: string) =>
  apiRequest('submitContractDraft', { method: 'PUT', path: path`/ipg-registration/${companyId}/confirm` });
