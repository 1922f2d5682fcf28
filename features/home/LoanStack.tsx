import { useFocusEffect } from '@react-navigation/native';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { stackOf } from '@/ui/pages/stackOf';
import { LoanDashboardScreen } from './loans/LoanDashboardScreen';
import type { FeeDeposit } from './loans/sampleLoans';

/** What a request for a loan has gathered, handed from step to step. */
export interface LoanRequestParams {
  selectedAmount: number;
  selectedMonths: number;
  requiredCoins: number;
  totalRepayment: number;
  availableCoins: number;
  selectedDeposit?: FeeDeposit;
  validationFee?: number;
}

export type LoanRoutes = {
  LoanDashboardScreen: undefined;
  CoinHistoryScreen: undefined;
  RequestLoanStep1Screen: { availableCoins?: number } | undefined;
  RequestLoanStep2Screen: LoanRequestParams;
  RequestLoanStep3Screen: LoanRequestParams;
  RequestLoanStep4Screen: LoanRequestParams;
};

const Screens = stackOf<LoanRoutes>({
  LoanDashboardScreen,
  CoinHistoryScreen: lazyScreen(() => import('./loans/CoinHistoryScreen')),
  RequestLoanStep1Screen: lazyScreen(() => import('./loans/RequestLoanStep1Screen')),
  RequestLoanStep2Screen: lazyScreen(() => import('./loans/RequestLoanStep2Screen')),
  RequestLoanStep3Screen: lazyScreen(() => import('./loans/RequestLoanStep3Screen')),
  RequestLoanStep4Screen: lazyScreen(() => import('./loans/RequestLoanStep4Screen')),
});

/** Loans against coins. All they show are samples, so no screen of the app leads here yet. */
export default function LoanStack() {
  useFocusEffect(allowAndroidShare);
  return <Screens />;
}
