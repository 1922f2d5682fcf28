import type {
  IpgBankInfo,
  IpgBusinessInfo,
  IpgContactPerson,
  IpgPersonalInfo,
  IpgRequestType,
  IpgStoreInfo,
  IpgTaxInfo,
  IpgTerminalInfo,
  IpgWebsiteInfo,
} from '@/api/gatewayRequests';
import { createMMKVStorage } from '@/core/persistence/storage';
import { logCrashLine } from '@/core/telemetry';

export const REQUEST_TYPES = { INDIVIDUAL: 'INDIVIDUAL', BUSINESS: 'BUSINESS' } as const;

/** An application as it is being written. A part that the server gave may hold further fields, which stay in it. */
export interface IpgRequestDraft {
  requestType: IpgRequestType | null;
  /** The logo's address, which is never sent. */
  terminalInfo: IpgTerminalInfo & { imageUrl?: string };
  storeInfo: IpgStoreInfo;
  contactPersonInfo: IpgContactPerson;
  ipgInfo: IpgWebsiteInfo;
  taxInfo: IpgTaxInfo;
  bankInfo: IpgBankInfo;
  personalInfo: IpgPersonalInfo;
  businessInfo: IpgBusinessInfo;
  documents: Record<string, string>;
  hasRequestedBefore: boolean;
}

/** A part of which nothing has been filled in. */
const emptyPart = <Field extends string>(...fields: Field[]) =>
  Object.fromEntries(fields.map((field) => [field, ''])) as Record<Field, string>;

export const emptyDraft = (): IpgRequestDraft => ({
  requestType: null,
  terminalInfo: emptyPart('identity', 'title', 'description', 'logoImageMediaId'),
  storeInfo: emptyPart(
    'title',
    'licenseNumber',
    'licenseExpireDate',
    'businessClass',
    'propertyType',
    'rentExpirationDate',
    'postalCode',
    'phoneNumber',
    'address',
    'email',
    'cityCode',
    'cityZone',
    'supplementaryCode',
    'workField',
    'products',
  ),
  contactPersonInfo: emptyPart(
    'firstName',
    'lastName',
    'nationalId',
    'jobPosition',
    'mobileNumber',
    'phoneNumber',
    'email',
  ),
  ipgInfo: emptyPart(
    'businessPersianTitle',
    'businessEnglishTitle',
    'website',
    'enamadId',
    'enamadIssueDate',
    'enamadExpirationDate',
    'enamadRateType',
  ),
  taxInfo: emptyPart('taxTrackingId', 'taxEconomicId'),
  bankInfo: emptyPart(
    'title',
    'ibanNumber',
    'accountNumber',
    'transactionFeePercent',
    'transactionFeeMaxAmount',
    'transactionMaxAmount',
    'branchTitle',
    'branchCode',
  ),
  personalInfo: emptyPart(
    'firstName',
    'lastName',
    'fatherName',
    'birthDate',
    'nationalCode',
    'birthIssueCity',
    'identityNumber',
    'identitySerialNumber',
    'homeAddress',
    'phoneNumber',
    'mobileNumber',
    'postalCode',
  ),
  businessInfo: emptyPart(
    'title',
    'registrationNumber',
    'registrationDate',
    'class',
    'propertyType',
    'rentExpirationDate',
    'tavelPostalCode',
    'phoneNumber',
    'address',
    'nationalId',
    'economicNumber',
  ),
  documents: {},
  hasRequestedBefore: false,
});

/** What the device keeps of an application, enciphered. */
export interface KeptRequest {
  request: IpgRequestDraft;
  /** The parts that the user has saved since the server last got the application. */
  ownParts?: string[];
}

const storage = createMMKVStorage();

/** Kept for each user, as it holds a national code and a home address, and managers may share a phone. */
export const requestKey = (businessId: string, userId: string) =>
  `@pelora_ipg_request_${businessId || 'default'}/${userId}`;

export async function readRequest(key: string): Promise<KeptRequest | undefined> {
  try {
    return (JSON.parse((await storage.getItem(key)) ?? 'null') as KeptRequest | null) ?? undefined;
  } catch {
    logCrashLine('The stored gateway request could not be read');
    return undefined;
  }
}

export async function keepRequest(key: string, kept: KeptRequest | undefined): Promise<void> {
  try {
    await (kept ? storage.setItem(key, JSON.stringify(kept)) : storage.removeItem(key));
  } catch {
    logCrashLine('The gateway request could not be stored');
  }
}
