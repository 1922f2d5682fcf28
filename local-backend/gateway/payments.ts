import type { GatewayPayment, LinkItem, PaymentLink, PaymentStatus } from '@/api/gateway';
import { now, tehranDay } from '@/local-backend/server/clock';
import { collection, type Kept } from '@/local-backend/server/records';
import { isOn, sharedLimits, type Terminal } from './terminals';

/*
 * The links that ask for money, and what customers have paid. No figure is stored: what a link has sold, and what it has
 * brought in, are sums of its payments.
 */

export type Link = Omit<
  PaymentLink,
  'id' | 'headerImageUrl' | 'paymentLink' | 'paidTransactionsCount' | 'paidTransactionsAmount'
> & {
  _id: string;
  companyId: string;
  /** The last part of its address. */
  code: string;
  createDate: number;
  /** The path of its picture on this server. */
  header?: string;
};

export const links = collection<Link>('paymentLinks');

export type PaymentEntry = Pick<
  GatewayPayment,
  'type' | 'invoiceId' | 'paymentLinkId' | 'pan' | 'requiredData' | 'eventDetail'
> & {
  /** Names the attempt: the same one again pays nothing more. */
  _id: string;
  companyId: string;
  terminalId: string;
  createDate: number;
  /** What the payer has paid, in rials. */
  amount: number;
  transactionFee: number;
  status: PaymentStatus;
  traceNumber: string;
  title?: string;
  itemsDetail?: LinkItem[];
  /** The settlement by which the business got the money. */
  settlementId?: string;
};

export const gatewayPayments = collection<PaymentEntry>('gatewayPayments');

/** Whole rials. The business bears it. */
function feeOf(amount: number): number {
  const { sharedIPGTransactionFeePercent, sharedIPGTransactionMinFee, sharedIPGTransactionMaxFee } = sharedLimits;
  const share = Math.round((amount * sharedIPGTransactionFeePercent) / 100);
  return Math.min(Math.max(share, sharedIPGTransactionMinFee), sharedIPGTransactionMaxFee);
}

const LEAST_PRICE = 100_000;

/** The smallest and the largest amount that somebody can pay through the terminal, in rials. */
export const amountLimits = ({ type }: Kept<Terminal>) =>
  type === 'SHARED'
    ? { least: sharedLimits.sharedIPGMinAmount, most: sharedLimits.sharedIPGDailyPaymentAmount }
    : { least: LEAST_PRICE, most: undefined };

/** What is wrong with an amount that somebody is to pay through the terminal. */
export function amountProblem(terminal: Kept<Terminal>, amount: number) {
  const { least, most } = amountLimits(terminal);
  if (!Number.isSafeInteger(amount) || amount < LEAST_PRICE) return 'INVALID_PAYMENT_AMOUNT';
  if (amount < least) return 'AMOUNT_BELOW_MINIMUM';
  return most && amount > most ? 'AMOUNT_ABOVE_MAXIMUM' : undefined;
}

/** Why nobody can pay here now; undefined when it is possible. */
export function closedReason(terminal: Kept<Terminal>, link?: Kept<Link>) {
  if (!isOn(terminal)) return 'gatewayOff';
  if (!link) return undefined;
  if (link.status === 'LOCKED' || !link.enabled) return 'linkOff';
  const { expirationDate, count } = link;
  if (expirationDate && tehranDay(Number(expirationDate)) < tehranDay()) return 'expired';
  return count === 0 ? 'soldOut' : undefined;
}

type Attempt = Omit<PaymentEntry, 'companyId' | 'terminalId' | 'transactionFee' | 'createDate' | 'traceNumber'> & {
  createDate?: number;
};

/** Enters what a customer has paid, or has failed to pay. What is paid by a link takes one off its count. */
export function enterGatewayPayment(terminal: Kept<Terminal>, attempt: Attempt): Kept<PaymentEntry> {
  const earlier = gatewayPayments.get(attempt._id);
  if (earlier) return earlier;
  const link = links.get(attempt.paymentLinkId);
  if (link?.count && attempt.status === 'PAID') links.put(link, { count: link.count - 1 });
  return gatewayPayments.put({
    createDate: now(),
    ...attempt,
    companyId: terminal.companyId,
    terminalId: terminal._id,
    transactionFee: terminal.type === 'SHARED' && attempt.status === 'PAID' ? feeOf(attempt.amount) : 0,
    traceNumber: String(100_001 + gatewayPayments.length),
  });
}

/** The payments that match, the newest first. */
export const newestPayments = (matches: (payment: Kept<PaymentEntry>) => boolean) =>
  gatewayPayments.filter(matches).toSorted((first, second) => second.createDate - first.createDate);
