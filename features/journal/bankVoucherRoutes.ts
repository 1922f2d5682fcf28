import type { StatementBean } from '@/api/bankDeposits';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';

/** The way from a bank statement to its voucher, in the banking stack. */
export type BankVoucherRoutes = {
  BankVoucherTypeScreen: { depositData: { depositNumber: string }; statementData: StatementBean };
};

export const bankVoucherScreens: Screens<BankVoucherRoutes> = {
  BankVoucherTypeScreen: lazyScreen(() => import('./bankVoucher/BankVoucherTypeScreen'), 'SELECT_VOUCHER'),
};
