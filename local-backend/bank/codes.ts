import { redeemOrderCode, sendOrderCode } from '@/local-backend/server/codes';
import type { Kept } from '@/local-backend/server/records';
import type { BankCustomer } from './customers';

/** What a one-time code confirms, and nothing else. */
interface OrderToConfirm {
  /** Which kind of order, such as "PAYA". */
  kind: string;
  from: string;
  to: string;
  /** May be a text, as some requests send it so. */
  amount: number | string;
}

const keyOf = ({ _id }: Kept<BankCustomer>, { kind, from, to, amount }: OrderToConfirm) =>
  JSON.stringify([_id, kind, from, to, Number(amount)]);

/** Sends the customer a code for this very order. */
export const sendBankCode = (customer: Kept<BankCustomer>, order: OrderToConfirm) =>
  sendOrderCode(keyOf(customer, order), customer.mobile);

/** Uses the code up, or refuses the request: it lives for two minutes and serves once. */
export const redeemBankCode = (customer: Kept<BankCustomer>, order: OrderToConfirm, typed: string) =>
  redeemOrderCode(keyOf(customer, order), typed);
