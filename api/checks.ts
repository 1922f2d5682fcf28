/** A cheque that the business received or issued. Dates are epoch milliseconds. */
export interface Check {
  _id: string;
  type: 'RECEIVED' | 'ISSUED';
  /** A status code, which is its own text key. */
  status?: string;
  customerId?: string;
  customerDisplayName?: string;
  /** The cheque's sub-ledger in the chart of accounts. */
  accCode?: number;
  number: string;
  amount: number;
  issuerBank?: string;
  issuerBranch?: string;
  receivedDate?: number;
  dueDate: number;
  sendToBankDate?: number | null;
}
