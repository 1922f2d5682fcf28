import type { DepositBean } from '@/api/bankDeposits';
import type { BankBill, BatchBillPaymentResult, BillIds, BillPaymentInfo } from '@/api/bills';
import type { BillKind, CompanyBill } from '@/core/stores/types';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';
import type { BillToPay } from '@/session/bankSession';

/** A bill of any kind that was asked for by its two ids. */
type SingleBill = BillIds & { billInfo: BankBill };

/**
 * Utility bills, in the banking stack. A basket exists only in these parameters. A receipt takes the place of all routes
 * (`openReceipt`), and finds whatever it shows in its parameters.
 */
export type BillRoutes = {
  BillDashboardScreen: undefined;
  BillFormScreen: { type?: BillKind } | undefined;
  /** `mayBePaid`: some of them may have been paid since they were put together. */
  BillsToPayScreen: { bills?: BillToPay[]; mayBePaid?: boolean } | undefined;
  BillListScreen: { bills?: BillToPay[] } | undefined;
  BillDetailsScreen: { billInfo: CompanyBill };
  EditBillScreen: { billInfo: CompanyBill };
  BillInfoScreen: undefined;
  /** Pays a basket; for a single bill it leads on to `BillPaymentScreen`. */
  BillDepositSelectScreen: { bills: BillToPay[]; totalAmount: number } | SingleBill;
  BillPaymentScreen: SingleBill & { selectedDeposit: DepositBean };
  BillPaymentResultScreen: { selectedDeposit: DepositBean } & (
    | { bills: BillToPay[]; batchPaymentResult: { data?: { result?: BatchBillPaymentResult } } }
    | { payInfo: BillPaymentInfo; billInfo: BankBill }
  );
};

export const billScreens: Screens<BillRoutes> = {
  BillDashboardScreen: lazyScreen(() => import('./inquiry/BillDashboardScreen'), 'BILL_PAYMENT'),
  BillFormScreen: lazyScreen(() => import('./inquiry/BillFormScreen'), 'INQUIRE_N_PAY_BILL'),
  BillsToPayScreen: lazyScreen(() => import('./paying/BillsToPayScreen'), 'BILL_PAYMENT'),
  BillListScreen: lazyScreen(() => import('./inquiry/BillListScreen'), 'INQUIRE_N_PAY_BILL'),
  BillDetailsScreen: lazyScreen(() => import('./saved/BillDetailsScreen'), 'BILL_DETAILS'),
  EditBillScreen: lazyScreen(() => import('./saved/EditBillScreen'), 'INQUIRE_N_PAY_BILL'),
  BillInfoScreen: lazyScreen(() => import('./paying/BillInfoScreen'), 'BILL_PAYMENT'),
  BillDepositSelectScreen: lazyScreen(() => import('./paying/BillDepositSelectScreen'), 'BILL_PAYMENT'),
  BillPaymentScreen: lazyScreen(() => import('./paying/BillPaymentScreen'), 'BILL_PAYMENT'),
  BillPaymentResultScreen: lazyScreen(() => import('./paying/BillPaymentResultScreen'), 'BILL_PAYMENT_RECEIPT'),
};
