import type { Payment } from '@/api/payments';
import { businessStore } from '@/core/stores/business';
import { mayTakeBack } from '@/core/stores/mayTakeBack';
import { calculateRemainingAmount, type PaidDocument } from './invoiceState';

/** Whether the user's role lets them enter what is paid and received. */
export const mayEnterPayments = (): boolean => businessStore.hasAuthority('UPDATE_ALL_INVOICE');

/** Whether it lets them take this payment back, or its receipt: sellers delete no money that a colleague has received. */
export const mayDeletePayment = (payment: Pick<Payment, 'creatorId'>): boolean =>
  mayEnterPayments() && mayTakeBack(payment, 'DELETE_ALL_INVOICE');

/** Whether the menu of a sale or a purchase holds anything for the user's role. */
export const mayChangeInvoices = (): boolean =>
  businessStore.hasAuthority('CREATE_INVOICE', 'UPDATE_ALL_INVOICE', 'DELETE_ALL_INVOICE');

/** Whether something of a sale or a purchase is still to be paid. */
export const asksForMoney = (document: PaidDocument): boolean =>
  !document.deleted && document.state !== 'PAID' && Number(calculateRemainingAmount(document)) > 0;

/** Whether a return can be recorded for a sale. One that nobody has paid is changed or voided instead, while its year is open. */
export const canComeBack = ({
  state,
  payments,
  isInClosedYear,
}: PaidDocument & { isInClosedYear?: boolean }): boolean =>
  state === 'PAID' || Number(payments) > 0 || isInClosedYear === true;

/** Whether the user can enter a payment of a sale or a purchase. */
export const canBePaid = (document: PaidDocument): boolean => asksForMoney(document) && mayEnterPayments();

/** Whether the user can enter what the customer gets back, having paid too much or returned goods that were paid. */
export const canBeRefunded = ({ refundable = 0 }: PaidDocument): boolean => refundable > 0 && mayEnterPayments();
