import type { BatchBillPaymentResult, BillIds, BillPaymentInfo } from '@/api/bills';
import type { BillToPay } from '@/session/bankSession';
import { isSameId, paidBills } from '@/features/banking/shared/orders/doneOf';
import { hasTerms } from './billKinds';
import type { BillInquiryResult, BillTerm } from './billInquiry';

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
  billId !== '' && bills.some((bill) => isSameId(bill.BillID, billId) || isSameId(bill.billId, billId));

function isSameBill(first: Omit<BillToPay, 'type'>, second: Omit<BillToPay, 'type'>): boolean {
  const { billId, payId } = idsOf(first);
  const ids = idsOf(second);
  return billId !== '' && payId !== '' && isSameId(ids.billId, billId) && isSameId(ids.payId, payId);
}

/**
 * The basket with one more bill, or the same basket if it holds that bill already. Only one term of a phone bill can be
 * paid, so a new one replaces the other.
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
export const sumOfTexts = (amounts: (number | string | undefined)[]) =>
  amounts.reduce<number>((sum, amount) => sum + (Number(amount) || 0), 0);

const isOf = (paid: BillPaymentInfo, { billId, payId }: BillIds) =>
  isSameId(paid.billId, billId) && (!paid.payId || isSameId(paid.payId, payId));

/** The bills of a basket that the bank hasn't named as paid. */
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
  const hasPaid = paidBills(result).length > 0;
  const isSettled = unconfirmedBills(bills, result).every(({ wasPaid }) => wasPaid);
  if (isSettled) return hasPaid ? 'BILL_PAYMENT_SUCCESS' : 'SERVER_BILLS_ALREADY_PAID';
  return hasPaid ? 'BILLS_PAID_IN_PART' : 'NO_BILL_CONFIRMED';
}
