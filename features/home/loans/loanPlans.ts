const HIGHEST_AMOUNT = 1_000_000_000;
const AMOUNT_STEP = 100_000_000;

/** The amounts that can be asked for, in the business's currency. */
export const LOAN_AMOUNTS = Array.from(
  { length: HIGHEST_AMOUNT / AMOUNT_STEP },
  (_, index) => (index + 1) * AMOUNT_STEP,
);
/** In how many months a loan can be paid back. */
export const LOAN_INSTALLMENT_COUNTS = [1, 6, 12, 18, 24];
export const LOAN_ANNUAL_RATE_PERCENT = 23;
/** The rate as the bank words it, in every language. */
export const ANNUAL_PROFIT = 'سود سالیانه: ۲۳٪';
/** Rials. */
export const LOAN_VALIDATION_FEE = 260_000;

export const LOAN_VALIDATION_CHECKS = [
  'SAMAT_VALIDATION',
  'SAYAD_VALIDATION',
  'MAKNA_VALIDATION',
  'IRANIAN_VALIDATION',
  'CONTRACT_VALIDATION',
] as const;

export interface LoanPlanOption {
  months: number;
  requiredCoins: number;
  /** The sum of all installments. */
  totalRepayment: number;
}

/** The sum of monthly installments that repay equal parts of the principal, with interest on what is still owed. */
export function totalRepaymentEqualPrincipal(principal: number, months: number, annualRatePercent: number): number {
  const monthlyRate = annualRatePercent / 100 / 12;
  return Math.round(principal * (1 + (monthlyRate * (months + 1)) / 2));
}

/** Half a coin for each day and each million. */
export function calculateRequiredCoins(months: number, amount: number): number {
  return months * 30 * 0.5 * (amount / 1_000_000);
}

export const loanPlansOf = (amount: number): LoanPlanOption[] =>
  LOAN_INSTALLMENT_COUNTS.map((months) => ({
    months,
    requiredCoins: calculateRequiredCoins(months, amount),
    totalRepayment: totalRepaymentEqualPrincipal(amount, months, LOAN_ANNUAL_RATE_PERCENT),
  }));
