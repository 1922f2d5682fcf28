import { apiRequest, path } from '@/core/request/apiRequest';

/** A way in which the business's customers can pay. */
export interface PaymentGateway {
  _id: string;
  /** The account holder's name. */
  title: string;
  active: boolean;
  /** "OFFLINE_PAYMENT" or "ONLINE_PAYMENT_GATEWAY". */
  type: string;
  cardNumber: string;
  accountNumber: string;
  iban: string;
  limited: boolean;
  /** The ceiling while `limited`. */
  limitedValue: number | null;
}

export const paymentGatewayList = (companyId: string) =>
  apiRequest<{ data: PaymentGateway[] }>('paymentGatewayList', {
    path: path`/payment-gateways/${companyId}?page=0&limit=100`,
  });
