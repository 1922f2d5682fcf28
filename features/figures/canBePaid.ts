import { businessStore } from '@/core/stores/business';
import { calculateRemainingAmount, type PaidDocument } from './invoiceState';

/** Whether the user's role lets them enter what is paid and received. */
export const mayEnterPayments = (): boolean => businessStore.hasAuthority('UPDATE_ALL_INVOICE');

/** Whether something of a sale or a purchase is still to be paid. */
export const asksForMoney = (document: PaidDocument): boolean =>
  !document.deleted && document.state !== 'PAID' && Number(calculateRemainingAmount(document)) > 0;

/** Whether the user can enter a payment of a sale or a purchase. */
export const canBePaid = (document: PaidDocument): boolean => asksForMoney(document) && mayEnterPayments();
