import { DAY_MS } from '@/ui/dates/calendars';
import { LOAN_AMOUNTS, LOAN_ANNUAL_RATE_PERCENT } from './loanPlans';

// No server knows of loans yet: the loan screens show these records, dated from the start of the app.

export interface LoanType {
  /** The text key of the title. */
  text: 'LOAN_TYPE_1_TEXT' | 'LOAN_TYPE_2_TEXT' | 'LOAN_TYPE_3_TEXT';
  minAmount: number;
  maxAmount: number;
  /** Only an active one can be asked for. */
  isActive: boolean;
}

export interface LoanInstallment {
  id: string;
  installmentNumber: number;
  /** The principal owed before this installment, and after it. */
  openingBalance: number;
  closingBalance: number;
  principal: number;
  interest: number;
  /** The amount due: principal and interest. */
  installment: number;
  /** ISO 8601, as all dates here. */
  dueDate: string;
  isPaid: boolean;
  paidDate?: string;
}

interface LoanRequest {
  id: string;
  loanAmount: number;
  requestDate: string;
  status: string;
  loanType: string;
}

export interface FeeDeposit {
  depositNumber: string;
  depositTitle: string;
  /** Rials. */
  balance: string;
}

export const LOAN_TYPES: LoanType[] = [
  { text: 'LOAN_TYPE_1_TEXT', minAmount: LOAN_AMOUNTS[0], maxAmount: LOAN_AMOUNTS.at(-1)!, isActive: true },
  { text: 'LOAN_TYPE_2_TEXT', minAmount: 1_500_000_000, maxAmount: 2_500_000_000, isActive: false },
  { text: 'LOAN_TYPE_3_TEXT', minAmount: 3_000_000_000, maxAmount: 5_000_000_000, isActive: false },
];

export const SAMPLE_COIN_BALANCE = 20_000;

const start = Date.now();
const dateOf = (days: number) => new Date(start + days * DAY_MS).toISOString();

const SAMPLE_LOAN = { amount: 300_000_000, months: 12, paid: 5 };

/** A loan whose fifth installment is due, and paid, today. */
export const SAMPLE_INSTALLMENTS: LoanInstallment[] = Array.from({ length: SAMPLE_LOAN.months }, (_, index) => {
  const principal = SAMPLE_LOAN.amount / SAMPLE_LOAN.months;
  const openingBalance = SAMPLE_LOAN.amount - index * principal;
  const interest = Math.round((openingBalance * LOAN_ANNUAL_RATE_PERCENT) / 100 / 12);
  const dueIn = (index + 1 - SAMPLE_LOAN.paid) * 30;
  const isPaid = dueIn <= 0;
  return {
    id: `installment-${index + 1}`,
    installmentNumber: index + 1,
    openingBalance,
    closingBalance: openingBalance - principal,
    principal,
    interest,
    installment: principal + interest,
    dueDate: dateOf(dueIn),
    isPaid,
    ...(isPaid && { paidDate: dateOf(Math.min(dueIn + 3, 0)) }),
  };
});

export const SAMPLE_LOAN_REQUEST: LoanRequest = {
  id: 'request-1',
  loanAmount: 200_000_000,
  requestDate: dateOf(0),
  status: 'PENDING',
  loanType: 'وام سرمایه در گردش',
};

export const SAMPLE_FEE_DEPOSITS: FeeDeposit[] = [
  { depositNumber: '201-8100-14567892-1', depositTitle: 'سپرده کوتاه‌مدت', balance: '48250000' },
  { depositNumber: '201-7200-14567892-3', depositTitle: 'سپرده قرض‌الحسنه جاری', balance: '6730000' },
];
