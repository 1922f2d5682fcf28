import type { BatchBillPaymentResult, BillIds, BillPaymentInfo } from '@/api/bills';
import { hasTerms } from './billKinds';
import type { BillInquiryResult, BillTerm } from './billInquiry';

/** One bill of the basket: a whole result, or the chosen term of a phone bill. */
export type BillToPay = Pick<BillInquiryResult, 'type' | 'BillID' | 'PaymentID' | 'Amount' | 'billId' | 'payId'> & {
  billName?: string;
};

/** The term that a phone bill is opened with: the first that owes something. */
export function defaultTerm({ type, MidTerm, FinalTerm }: BillInquiryResult): BillTerm | undefined {
  if (!hasTerms(type)) return undefined;
  if (Number(MidTerm?.Amount) > 0) return 'MidTerm';
  return Number(FinalTerm?.Amount) > 0 ? 'FinalTerm' : undefined;
}

/** What there is to pay: nothing when it is paid, or when no term of a phone bill is chosen. */
export function toBillToPay(result: BillInquiryResult, term?: BillTerm): BillToPay | undefined {
  const { type } = result;
  const bill = hasTerms(type) ? term && result[term] && { type, ...result[term] } : result;
  return bill && Number(bill.Amount) > 0 && result.paid !== true ? bill : undefined;
}

/** The two ids that the bank pays a bill by. */
export const idsOf = ({ BillID, billId, PaymentID, payId }: Omit<BillToPay, 'type'>): BillIds => ({
  billId: BillID || billId || '',
  payId: PaymentID || payId || '',
});

/** Whether a saved bill has something in the basket already. */
export const isInBasket = (bills: BillToPay[], billId: string) =>
  billId !== '' && bills.some((bill) => bill.BillID === billId || bill.billId === billId);

function isSameBill(first: Omit<BillToPay, 'type'>, second: Omit<BillToPay, 'type'>): boolean {
  const { billId, payId } = idsOf(first);
  const ids = idsOf(second);
  return billId !== '' && payId !== '' && ids.billId === billId && ids.payId === payId;
}

/**
 * The basket with one more bill; the same basket when that very bill is in it. A phone owes one of its terms or the
 * other: what is in the basket of the one makes way.
 */
export function addToBasket(
  bills: BillToPay[],
  added: BillToPay,
  { MidTerm, FinalTerm }: Pick<BillInquiryResult, BillTerm> = {},
): BillToPay[] {
  if (bills.some((bill) => isSameBill(bill, added))) return bills;
  const isOtherTerm = (bill: BillToPay) => [MidTerm, FinalTerm].some((term) => term && isSameBill(bill, term));
  return [...bills.filter((bill) => !isOtherTerm(bill)), added];
}

/** In rials. Amounts may come as text. */
export const sumOf = (amounts: (number | string | undefined)[]) =>
  amounts.reduce<number>((sum, amount) => sum + (Number(amount) || 0), 0);

/** What the bank says that it has paid. */
export const paidBills = (result: BatchBillPaymentResult | undefined) =>
  (result?.responses ?? []).flatMap(({ response }) => response ?? []);

const plain = (id: string | undefined) => (id ?? '').replace(/^0+/, '');

const isOf = (paid: BillPaymentInfo, { billId, payId }: BillIds) =>
  plain(paid.billId) === plain(billId) && (!paid.payId || plain(paid.payId) === plain(payId));

/** The bills of a basket that the bank hasn't named as paid. It writes ids without their leading zeros. */
export function unconfirmedBills(bills: BillToPay[], result: BatchBillPaymentResult | undefined): BillToPay[] {
  const left = paidBills(result);
  if (left.length >= bills.length) return [];
  return bills.filter((bill) => {
    const place = left.findIndex((paid) => isOf(paid, idsOf(bill)));
    if (place >= 0) left.splice(place, 1);
    return place < 0;
  });
}

/** What has become of a basket, in a few words. */
export function outcomeOf(bills: BillToPay[], result: BatchBillPaymentResult | undefined) {
  if (!unconfirmedBills(bills, result).length) return 'BILL_PAYMENT_SUCCESS';
  return paidBills(result).length ? 'BILLS_PAID_IN_PART' : 'NO_BILL_CONFIRMED';
}
