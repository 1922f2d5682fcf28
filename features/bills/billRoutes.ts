import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** Utility bills, in the banking stack. */
export type BillRoutes = {
  BillDashboardScreen: undefined;
  BillFormScreen: { type: string };
  BillsToPayScreen: { bills: object[] };
  BillListScreen: { bills: object[] };
  BillDetailsScreen: { billInfo: object };
  EditBillScreen: { billInfo: object };
  BillInfoScreen: undefined;
  BillDepositSelectScreen: { bills: object[]; totalAmount: number };
  BillPaymentScreen: { billInfo?: object; selectedDeposit: object; billId?: string; payId?: string };
  BillPaymentResultScreen: {
    payInfo?: object;
    billInfo?: object;
    selectedDeposit: object;
    batchPaymentResult?: object;
    bills?: object[];
  };
};

export const billScreens: Screens<BillRoutes> = {
  BillDashboardScreen: comingSoon,
  BillFormScreen: comingSoon,
  BillsToPayScreen: comingSoon,
  BillListScreen: comingSoon,
  BillDetailsScreen: comingSoon,
  EditBillScreen: comingSoon,
  BillInfoScreen: comingSoon,
  BillDepositSelectScreen: comingSoon,
  BillPaymentScreen: comingSoon,
  BillPaymentResultScreen: comingSoon,
};
