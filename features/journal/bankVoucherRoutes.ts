import type { StatementBean } from '@/api/bankDeposits';
import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** The way from a bank statement to its voucher, in the banking stack. */
export type BankVoucherRoutes = {
  BankVoucherTypeScreen: { depositData: { depositNumber: string }; statementData: StatementBean };
};

export const bankVoucherScreens: Screens<BankVoucherRoutes> = {
  BankVoucherTypeScreen: comingSoon,
};
