import { neoBankApi, type BankId, type BankRequest } from '@/core/request/neoBankApi';

/** Proves to the bank who asks: what was signed, and the identity module's signature. */
export interface AuthenticationInfo {
  authenticationProviderType: 'LUMEKO';
  /** The part after the first ":" is the national code. */
  digitalSignature?: string;
  /** The id of the app's user. */
  rawData: string;
}

export interface BankCity {
  code: number;
  name: string;
}

/** A place where identity papers are issued. */
export interface BankIssueLocation {
  issueLocationCode: number;
  issueLocationName: string;
}

export interface BankReligion {
  religionId: number;
  religionName: string;
}

/** How far somebody is on the way to being a customer. */
export interface BankCustomerState {
  state?:
    | 'CREATE_CUSTOMER'
    | 'INAUGURATE_DEPOSIT'
    | 'SIGN_UP'
    | 'RESET_PASSWORD'
    | 'UNKNOWN_STATE'
    | `${string}IN_PROGRESS${string}`;
  /** At the internet bank. */
  username?: string;
}

type Result<R> = { data: { result?: R } };

type Cities = Result<{ cities?: BankCity[]; totalRecords?: number }>;
type IssueLocations = Result<{ issueLocations?: BankIssueLocation[]; totalRecords?: number }>;

/** The length of a page of cities, and of whatever was searched for. */
export const PLACE_PAGE_SIZE = 10;
/** The places of issue come almost all at once. */
export const ISSUE_LOCATION_PAGE_SIZE = 1000;

/** One of the bank's public lists. Pages count from 0. */
const list = <P>(name: string, path: string, query?: BankRequest['query']) =>
  neoBankApi<P>(name, { bank: 'none', path: `/neobank/general${path}`, query, on422: 'fail' });

const page = (number: number, length: number) => ({ length, offset: number * length });

export const getCities = (pageNumber = 0) => list<Cities>('getCities', '/cities', page(pageNumber, PLACE_PAGE_SIZE));

export const searchCities = (pageNumber = 0, cityName = '') =>
  list<Cities>('searchCities', '/cities', { ...page(pageNumber, PLACE_PAGE_SIZE), cityName });

export const getIssueLocations = (pageNumber = 0) =>
  list<IssueLocations>('getIssueLocations', '/issueLocations', page(pageNumber, ISSUE_LOCATION_PAGE_SIZE));

export const searchIssueLocations = (pageNumber = 0, issueLocationName = '') =>
  list<IssueLocations>('searchIssueLocations', '/issueLocations', {
    ...page(pageNumber, PLACE_PAGE_SIZE),
    issueLocationName,
  });

export const getReligions = () => list<Result<{ religions?: BankReligion[] }>>('getReligions', '/religions');

/** Sends something to the bank for somebody who has no session there. */
const post = <P = unknown>(
  name: string,
  bankId: BankId,
  path: string,
  body: object,
  rules: Pick<BankRequest, 'on422' | 'timeout'>,
) => neoBankApi<P>(name, { method: 'POST', bank: 'id', bankId, path: `/neobank/general${path}`, body, ...rules });

const statePath = '/card/define/customer/state/inquiry/detail';

export const getCustomerStatus = (bankId: BankId, authenticationInfoBean: AuthenticationInfo) =>
  post<{ data: BankCustomerState }>(
    'getCustomerStatus',
    bankId,
    `${statePath}/v2`,
    { authenticationInfoBean },
    { on422: 'fail' },
  );

export const checkDefineStatus = (bankId: BankId, authenticationInfoBean: AuthenticationInfo) =>
  post('checkDefineStatus', bankId, statePath, { authenticationInfoBean }, { on422: 'fail' });

/** The deposit that a new customer begins with. */
export interface FirstDeposit {
  /** "IRR". */
  currency: string;
  depositBranchCode: string;
  depositType: number;
  investmentDepositDto: {
    /** The day of the month, 1 to 30. */
    interestSettlementDay: number;
  };
}

/** Where the bank sends the card of a new customer. */
export interface CardToRegister {
  activate: boolean;
  address: string;
  postalCode: string;
  city?: string;
  province?: string;
}

export interface CommissionPreviewRequest {
  activateContactBean: { activate: boolean };
  customerState: 'CREATE_CUSTOMER';
  inaugurateDepositBean: FirstDeposit;
  registerCardBean: CardToRegister;
}

/** What opening an account costs, in rials. */
export const getDepositOpenCommission = (bankId: BankId, request: CommissionPreviewRequest) =>
  post<Result<{ commissions?: { TOTAL?: { value?: number | string } } }>>(
    'getDepositOpenCommission',
    bankId,
    '/card/define/customer/commission/preview',
    request,
    { on422: 'fail' },
  );

export interface HarimOtpRequest {
  paymentType: 'PAYMENT_SERVICE';
  /** The number in digits alone, the date as year and month in two digits each. */
  cardInfo: { pan: string; cvv2: string; expDate: string };
  paymentDetail: { paymentServiceInfo: { paymentServiceId: '40' } };
  /** Rials. */
  amount: string;
}

/** Has the holder of a card sent the PIN that pays for the opening. */
export const getHarimOtp = (bankId: BankId, request: HarimOtpRequest) =>
  post('getHarimOtp', bankId, '/harim/otp', request, { on422: 'repeat' });

export interface DefineCustomerRequest {
  activateContactInfo: { activate: boolean };
  authenticationInfo: AuthenticationInfo;
  createCustomerInfo: { birthLocationCode: number; issueLocationCode: number; jobCode: string; religionCode: number };
  inaugurateDepositInfo: FirstDeposit;
  /** The card that pays the commission, where there is one. */
  processPaymentCardInfo?: { cvv2: string; expireDate: string; pan: string; pin: string };
  registerCardInfo: CardToRegister;
  /** The id of the app's user. */
  trackingCode: string;
}

/** Makes somebody a customer, opens their first deposit and orders a card, all at once. */
export const registerDefineCustomer = (bankId: BankId, request: DefineCustomerRequest) =>
  post('registerDefineCustomer', bankId, '/register/define/customer/v2', request, { on422: 'answer', timeout: 0 });

interface BankCredentials {
  authenticationInfo: AuthenticationInfo;
  password: string;
  username: string;
  trackingCode: string;
}

export interface BankSignUpRequest extends BankCredentials {
  channelList: { id: '20'; name: 'INTERNET_BANK' }[];
  campaignCode?: string;
}

/** Gives a new customer a user name and a password at the internet bank. */
export const signupBankUser = (bankId: BankId, request: BankSignUpRequest) =>
  post<
    Result<{
      /** What came of the campaign code: a text key or a plain text. It contains "SUCCESS" when the code was taken. */
      campaignExecutionMessage?: string;
    }>
  >('signupBankUser', bankId, '/customer/signup', request, { on422: 'answer', timeout: 0 });

export type BankPasswordResetRequest = BankCredentials;

export const resetInternetBankPassword = (bankId: BankId, request: BankPasswordResetRequest) =>
  post('resetInternetBankPassword', bankId, '/customer/reset/password', request, { on422: 'answer', timeout: 0 });

export const getDepositCurrencies = () =>
  neoBankApi('getDepositCurrencies', {
    bank: 'none',
    path: '/neobank/general/available/currencies',
    on422: 'repeat',
    timeoutText: 'getDepositCurrencies fetch aborted',
  });

const allDeposits = { length: 100, offset: 0 };

export const getCanOpenDeposits = (bankId: BankId, currencies: string[]) =>
  neoBankApi('getCanOpenDeposits', {
    method: 'POST',
    bankId,
    path: '/neobank/deposits/available',
    body: { ...allDeposits, currencies },
    on422: 'repeat',
  });

export const getAvailableDeposits = (bankId: BankId) =>
  post('getAvailableDeposits', bankId, '/deposits/available', allDeposits, { on422: 'repeat' });
