import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** What the books read of a line of a bank statement. */
export interface StatementLine {
  statementId: string;
  /** Below 0 when the money left the deposit. */
  transferAmount: number | string;
  description?: string;
  /** As the bank writes it. */
  date?: string;
}

/** The way from a bank statement to its voucher, in the banking stack. */
export type BankVoucherRoutes = {
  BankVoucherTypeScreen: { depositData: { depositNumber: string }; statementData: StatementLine };
};

export const bankVoucherScreens: Screens<BankVoucherRoutes> = {
  BankVoucherTypeScreen: comingSoon,
};
