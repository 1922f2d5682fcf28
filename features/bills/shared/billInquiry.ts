import {
  getBillInfo,
  getGhabzinoBillInfo,
  type BankBill,
  type BillAnswer,
  type BillIds,
  type BillTermAnswer,
} from '@/api/bills';
import { businessStore } from '@/core/stores/business';
import type { BillKind, CompanyBill } from '@/core/stores/types';
import { t } from '@/core/translations/LanguageProvider';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';
import { billKind, hasTerms } from './billKinds';

export type BillTerm = 'MidTerm' | 'FinalTerm';

interface TermResult extends Omit<BillTermAnswer, 'amount'> {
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

/** An answer as it came, of whichever service. */
type Answer = BillAnswer & BankBill;

/** What an inquiry needs to know of a bill. Saved bills have it all. Phone numbers have no leading 0. */
type BillNumbers = Partial<Pick<CompanyBill, 'billId' | 'mobileNumber' | 'fixedLineNumber'> & BillIds>;

/** Some answers write amounts as text, and some call them `amount`. */
function withAmount<A extends BillTermAnswer>(answer: A): Omit<A, 'Amount'> & { Amount?: number } {
  const { Amount, ...rest } = answer;
  const value = Amount ?? rest.amount;
  if (Amount === undefined) delete rest.amount;
  return value === undefined ? rest : { ...rest, Amount: Number(value) || 0 };
}

/** The same record for all kinds, whatever their services call things. `ids` are those that the user has typed. */
export function normalizeBillData(answer: Answer, type: BillKind, ids: Partial<BillIds> = {}): BillInquiryResult {
  const { MidTerm, FinalTerm, ...rest } = answer;
  const result: BillInquiryResult = {
    ...withAmount(rest),
    ...(MidTerm && { MidTerm: withAmount(MidTerm) }),
    ...(FinalTerm && { FinalTerm: withAmount(FinalTerm) }),
    type,
  };
  if (hasTerms(type)) result.BillID = result.billId = FinalTerm?.BillID || MidTerm?.BillID;
  if (type === 'OTHER_BILLS') {
    result.BillID = result.billId = ids.billId;
    result.payId = ids.payId;
  }
  return result;
}

/** The name of a saved bill to which the user gives none: its kind, and where it is or which number it has. */
export function generateBillTitle(type: BillKind, { Address }: Answer, number?: string): string {
  return [t(billKind(type).label), hasTerms(type) ? number : Address].filter(Boolean).join(' ');
}

const numberAfter = (words: string, copied: string) =>
  new RegExp(`(?:${words})\\s*:?\\s*(\\d+)`).exec(copied)?.[1] ?? '';

/** The ids in a copied message, an empty text for one that isn't there; nothing without either. */
export function extractBillInfo(copied: string): BillIds | undefined {
  const billId = numberAfter(String.raw`ش\s*ق|شناسه\s*قبض`, copied);
  const payId = numberAfter(String.raw`ش\s*پ|شناسه\s*پرداخت`, copied);
  return billId || payId ? { billId, payId } : undefined;
}

/** The bill as it was found, with the answer as it came; or why there is nothing to pay. */
export type BillInquiry =
  | { result: BillInquiryResult; answer: Answer }
  | { result?: undefined; message: string; isPaid: boolean };

/** The inquiry service tells only by this message that a bill is paid. */
const NOTHING_TO_PAY = 'هیچ قبض قابل پرداختی';

/** Asks what a bill owes. Shows no message: see `tellNothingToPay`. */
export async function inquireBill(kind: BillKind, numbers: BillNumbers): Promise<BillInquiry> {
  const { number: name, inquiry } = billKind(kind);
  const number = numbers[name] ?? '';
  if (inquiry) {
    const sent = hasTerms(kind) ? `0${number}` : number;
    const reply = await getGhabzinoBillInfo(inquiry.slug(number), { [inquiry.field]: sent });
    const answer = reply?.success ? reply.data?.Parameters : undefined;
    if (answer) return { result: normalizeBillData(answer, kind), answer };
    const message = reply?.message || 'problem';
    return { message, isPaid: message.includes(NOTHING_TO_PAY) };
  }
  const { billId = '', payId = '' } = numbers;
  // The bank needs a pay id, and saved bills have none.
  if (!payId) return { message: 'ERROR_RETREIVING_BILL_DATA', isPaid: false };
  const reply = await getBillInfo(businessStore.selectedBankDetailsObj.bankId, billId, payId);
  const answer = reply?.data?.result;
  if (answer?.paid === true) return { message: 'BILL_ALREADY_PAID', isPaid: true };
  if (reply?.success && answer) return { result: normalizeBillData(answer, kind, { billId, payId }), answer };
  return { message: reply?.message || 'problem', isPaid: false };
}

/** Says why there is nothing to pay. That a bill is paid already is good news where the bank itself says it. */
export function tellNothingToPay({ message }: { message: string }): void {
  if (message === 'BILL_ALREADY_PAID') ToastIt(t(message));
  else ToastItAlert(t(message));
}
