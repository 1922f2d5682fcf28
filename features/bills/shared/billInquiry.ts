import type { BankBill, BillAnswer, BillIds, BillTermAnswer } from '@/api/bills';
import type { BillKind } from '@/core/stores/types';

export type BillTerm = 'MidTerm' | 'FinalTerm';

interface TermResult extends BillTermAnswer {
  Amount?: number;
}

/** What is known of an inquired bill, whatever its kind. */
export interface BillInquiryResult extends Omit<BillAnswer, 'Amount' | BillTerm>, Omit<BankBill, 'type' | 'amount'> {
  type: BillKind;
  /** Rials; phones have it in their terms. */
  Amount?: number;
  billId?: string;
  /** Of "OTHER_BILLS"; the other kinds have a `PaymentID`. */
  payId?: string;
  MidTerm?: TermResult;
  FinalTerm?: TermResult;
}

/** One bill of the basket: a whole result, or the chosen term of a phone bill. */
export type BillToPay = Pick<BillInquiryResult, 'type' | 'BillID' | 'PaymentID' | 'Amount'> &
  Partial<BillIds> & { billName?: string };
