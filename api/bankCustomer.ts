import { neoBankApi, type BankId } from '@/core/request/neoBankApi';

/** What the bank knows of the signed-in customer. */
export interface BankCustomerDetail {
  firstName: string;
  lastName: string;
  fatherName: string;
  /** As the bank writes dates. */
  birthDate: string;
  /** The national code. */
  code: string;
  birthLocation: string;
  /** The number of the birth certificate. */
  ssn: string;
  certificateSeries?: string;
  certificateSerial?: string;
  mobile: string;
  addresses: { postalAddress: string; phoneNumber: string; postalCode: string }[];
}

export const getCustomerInfo = (bankId: BankId) =>
  neoBankApi('getCustomerInfo', { bankId, path: '/neobank/customerInfo', on422: 'repeat' });

export const getCustomerDetailsInfo = (bankId: BankId) =>
  neoBankApi<{ data: { result?: BankCustomerDetail } }>('getCustomerDetailsInfo', {
    method: 'POST',
    bankId,
    path: '/neobank/customer/customerDetailInfo',
    on422: 'repeat',
  });

/** Where the bank has sent something before. */
export const getUserAddresses = (bankId: BankId) =>
  neoBankApi<{ data: { result?: { addressList?: { address: string }[] } } }>('getUserAddresses', {
    bankId,
    path: '/neobank/deposits/user/address',
    on422: 'repeat',
  });

/** Whether the mobile number belongs to the holder of the national code. */
export const checkShahkar = (bankId: BankId, nationalCode: string, mobileNumber: string) =>
  neoBankApi('checkShahkar', {
    method: 'POST',
    bankId,
    path: '/neobank/customer/info/shahkar/check',
    body: { nationalCode, mobileNumber },
    on422: 'repeat',
    timeout: 0,
  });

export const getCustomerBriefDetail = (bankId: BankId) =>
  neoBankApi('getCustomerBriefDetail', {
    method: 'POST',
    bankId,
    path: '/neobank/customer/briefDetail',
    on422: 'repeat',
    timeout: 0,
  });
