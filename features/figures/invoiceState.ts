import type { Invoice, InvoiceState } from '@/api/invoices';
import { remainingOf, type PaidAmounts } from './amountDue';
import { dayOfInstant } from '@/ui/dates/dates';
import { exactQuantity, numberOf, sumOf } from './documentFigures';

type DeliveryState = 'NOT_DELIVERED' | 'PARTIALLY_DELIVERED' | 'DELIVERED';

/** What can be said about an invoice. Each is the key of its own text. */
export type InvoiceMark = PaymentMark | DeliveryState | 'HAS_RETURNS';

type OpenMark = 'VOIDED' | 'PARTIAL_PAYMENT' | 'UNPAID' | 'overdue';
export type PaymentMark = 'paid' | OpenMark;

const marksOfStates: Record<InvoiceState, PaymentMark> = {
  UNPAID: 'UNPAID',
  PARTIAL_PAYMENT: 'PARTIAL_PAYMENT',
  PAID: 'paid',
  OVERDUE: 'overdue',
};
export const invoiceStates = Object.keys(marksOfStates) as InvoiceState[];

const sum = (quantities: (number | undefined)[]) => exactQuantity(sumOf(quantities.map(numberOf)));

/** The fields that tell how much of an invoice was delivered. */
interface Delivered {
  items?: { quantity?: number }[];
  deliveryNotes?: { submittedItems?: { submittedQuantity?: number }[] }[];
}

export function getDeliveryNoteState({ items = [], deliveryNotes }: Delivered): DeliveryState {
  if (!deliveryNotes?.length) return 'NOT_DELIVERED';
  const ordered = sum(items.map(({ quantity }) => quantity));
  const submitted = deliveryNotes.flatMap(({ submittedItems = [] }) => submittedItems);
  const delivered = sum(submitted.map(({ submittedQuantity }) => submittedQuantity));
  return delivered >= ordered ? 'DELIVERED' : 'PARTIALLY_DELIVERED';
}

/** The due day itself is still in time. */
export const isDayOver = (date: number, present = Date.now()): boolean => dayOfInstant(date) < dayOfInstant(present);

export type PaidDocument = Pick<
  Invoice,
  'state' | 'payments' | 'totalInvoicePrice' | 'amountDue' | 'refundable' | 'credit' | 'dueDate' | 'deleted'
>;

/**
 * How far a document is paid, in the order in which it is shown. The server's state may lag behind the payments, so
 * either of them is enough for a mark.
 */
export function getPaymentMarks(document: PaidDocument): PaymentMark[] {
  const { state, payments = 0, totalInvoicePrice = Infinity, dueDate, deleted = false } = document;
  const told = state && marksOfStates[state];
  if (told === 'paid' || (payments && payments >= totalInvoicePrice)) return ['paid'];

  const marks: Record<OpenMark, boolean> = {
    VOIDED: deleted,
    PARTIAL_PAYMENT: told === 'PARTIAL_PAYMENT' || (payments !== 0 && payments < totalInvoicePrice),
    UNPAID: told === 'UNPAID' || payments <= 0,
    overdue: !deleted && (told === 'overdue' || Boolean(dueDate && isDayOver(dueDate))),
  };
  return (Object.keys(marks) as OpenMark[]).filter((mark) => marks[mark]);
}

/** All marks of an invoice. */
export const getInvoiceStateChips = (invoice: Invoice): InvoiceMark[] => [
  ...getPaymentMarks(invoice),
  getDeliveryNoteState(invoice),
];

/** What is still to be paid, as a text; nothing for an invoice without a total. */
export const calculateRemainingAmount = (invoice: PaidAmounts): string | undefined =>
  invoice.totalInvoicePrice === undefined ? undefined : String(remainingOf(invoice));
