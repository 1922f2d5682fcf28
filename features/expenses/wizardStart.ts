/** A line of a bank statement. */
export interface StatementLine {
  /** Below 0 for money that went out. */
  transferAmount?: number | string;
  /** The bank's text, which ends in the name of its time zone. */
  date?: string;
  description?: string;
}

/** What somebody has paid by a payment link. */
export interface PaidLink {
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
  depositData?: { depositNumber?: string };
  statementData?: StatementLine;
}

/** Money can also have come by a payment link. */
export interface IncomeStart extends WizardStart {
  isFromPeloraPay?: boolean;
  transactionData?: PaidLink;
}
