import type { DepositBean, StatementBean } from '@/api/bankDeposits';

/** What somebody has paid by a payment link. */
export interface PaidLink {
  id?: string;
  amount?: number;
  createDate?: number;
  title?: string;
  /** What the payer was asked. */
  requiredData?: { title: string; value: string }[];
  /** The payer's card number with asterisks in its middle. */
  pan?: string;
}

/** What a new expense or income begins with. Data count only beside their flag. */
export interface WizardStart {
  /** Goes on to the first step at once. */
  shouldNavigate?: boolean;
  isFromBank?: boolean;
  depositData?: Pick<DepositBean, 'depositNumber'>;
  /** A line of a bank statement: below 0 for money that went out. */
  statementData?: Partial<StatementBean>;
  /** The vouchers that enter this money already, as the user knows. */
  besides?: string[];
}

/** Money can also have come by a payment link. */
export interface IncomeStart extends WizardStart {
  isFromPeloraPay?: boolean;
  transactionData?: PaidLink;
  /** The account into which the link's terminal pays. */
  settlementIBAN?: string;
}
