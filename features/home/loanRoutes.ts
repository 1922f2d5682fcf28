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

export type LoanStackParams = {
  LoanDashboardScreen: undefined;
  CoinHistoryScreen: undefined;
  RequestLoanStep1Screen: { availableCoins?: number } | undefined;
  RequestLoanStep2Screen: LoanRequestParams;
  RequestLoanStep3Screen: LoanRequestParams;
  RequestLoanStep4Screen: LoanRequestParams;
};
