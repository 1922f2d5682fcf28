import { path } from '@/core/request/apiRequest';
import { neoBankApi, type BankId, type BankRequest } from '@/core/request/neoBankApi';

interface NoticeStatus {
  subscriptionActivated?: boolean;
  /** What activating costs. */
  activateCommissionInfo?: { commissionAmount?: { value?: number } };
}

/** Whether the bank sends the customer a message at each transaction. */
export const checkTolvar = (bankId: BankId) =>
  neoBankApi<{ data: { result?: NoticeStatus } }>('checkTolvar', {
    method: 'POST',
    bankId,
    path: '/neobank/setting/notification/info',
    body: {},
    on422: 'repeat',
    timeout: 0,
  });

/** Has a message sent at each transaction. The deposit pays for it. */
export const enableTolvar = (bankId: BankId, commissionDepositNumber: string) =>
  neoBankApi('enableTolvar', {
    method: 'POST',
    bankId,
    path: '/neobank/setting/notification/activate',
    body: { commissionDepositNumber },
    timeout: 0,
  });

export interface BankBranch {
  code: number;
  name: string;
  address?: string;
  city?: string;
}

export const BRANCH_PAGE_SIZE = 10;

/** The bank's branches, page by page from 0. It needs no bank session. */
export const getBranches = (page = 0, search = '') =>
  neoBankApi<{ data: { result?: { branches?: BankBranch[]; totalRecord?: number } } }>('getBranches', {
    method: 'POST',
    bank: 'none',
    path: '/neobank/general/branches',
    query: { offset: page * BRANCH_PAGE_SIZE, length: BRANCH_PAGE_SIZE, search },
    on422: 'repeat',
  });

export interface DepositOpeningRequest {
  /** "IRR". */
  currency: string;
  depositType: number;
  sameSignatureDepositNumber: string;
  /** Rials, as they were typed. */
  withdrawableAmount: string;
  /** The deposit that pays. */
  withdrawableDeposit: string;
  branchCode: string;
  investmentDeposit?: {
    /** The day of the month, 1 to 30. */
    interestSettlementDay: number;
    interestToDepositNumber: string;
  };
  campaignCode?: string;
}

/** Opens a further deposit of the customer, and pays its first amount. */
export const openDeposit = (bankId: BankId, request: DepositOpeningRequest) =>
  neoBankApi<{
    data: {
      /** The new deposit's number. */
      result?: string;
      /** What came of the campaign code: a text key or a plain text. It contains "SUCCESS" when the code was taken. */
      campaignExecutionMessage?: string;
    };
  }>('openDeposit', { method: 'POST', bankId, path: '/neobank/deposit/open', body: request, timeout: 0 });

/** Where a customer stands in a campaign. Counts may come as texts. */
export interface ReferralStatus {
  invitedUsersCount?: number | string;
  claimedPrizesCount?: number | string;
  /** Prizes that can be claimed now. */
  eligiblePrizesCount?: number | string;
  /** Rials. */
  claimedPrizesAmount?: number | string;
}

const referral = <P>(name: string, request: Pick<BankRequest, 'bankId' | 'path' | 'on422'>) =>
  neoBankApi<P>(name, { ...request, timeout: 0 });

/** What the customer has earned by inviting others. */
export const checkReferrerStatus = (bankId: BankId, campaignId: string) =>
  referral<{ referralStatus: ReferralStatus }>('checkReferrerStatus', {
    bankId,
    path: path`/neobank/referral/status/referrer/${campaignId}`,
    on422: 'repeat',
  });

/** What the customer has earned by having been invited. */
export const checkRefereeStatus = (bankId: BankId, campaignId: string) =>
  referral<{ referralStatus: ReferralStatus }>('checkRefereeStatus', {
    bankId,
    path: path`/neobank/referral/status/referree/${campaignId}`,
    on422: 'repeat',
  });

/** Has the prizes paid for inviting others. It moves money, although it is sent like a read. */
export const inviterClaim = (bankId: BankId, campaignId: string) =>
  referral('inviterClaim', { bankId, path: path`/neobank/referral/referer/claim/${campaignId}` });

/** Has the prize paid for having been invited. It moves money, although it is sent like a read. */
export const inviteeClaim = (bankId: BankId, campaignId: string) =>
  referral('inviteeClaim', { bankId, path: path`/neobank/referral/referee/claim/${campaignId}` });
