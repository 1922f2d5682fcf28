import { neoBankApi, type BankId } from '@/core/request/neoBankApi';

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
