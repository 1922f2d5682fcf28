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
  bankName?: string;
  merchantName?: string;
  accountHolder?: string;
  limited: boolean;
  /** The ceiling while `limited`. */
  limitedValue: number | null;
}

export const paymentGatewayList = (companyId: string) =>
  apiRequest<{ data: PaymentGateway[] }>('paymentGatewayList', {
    path: path`/payment-gateways/${companyId}?page=0&limit=100`,
  });

/** Money that came for a document, or went out for one. Dates are epoch milliseconds. */
export interface Payment {
  _id: string;
  amount: number;
  date?: number;
  createDate: number;
  /** A text key: "CASH", "BANK_TRANSFER" or "CHECK". */
  method: string;
  /** "MANUAL" when somebody has entered it, who may also delete it. */
  type?: string;
  /** Its voucher in the books. */
  voucherId?: string;
  /** On how many documents the money was spread; 1 when it is missing. */
  allocationGroupLineCount?: number;
  /** Paths of stored files, or whole web addresses. */
  attachments?: (string | { url?: string })[];
}

export const getPaymentByInvoiceId = (companyId: string, invoiceId: string) =>
  apiRequest<{ items: Payment[] }>('getPaymentByInvoiceId', { path: path`/payment/list/${companyId}/${invoiceId}` });

export const deletePayment = (companyId: string, paymentId: string) =>
  apiRequest('deletePayment', { method: 'DELETE', path: path`/payment/delete/${companyId}/${paymentId}` });

export const getPaymentListByCustomerId = (companyId: string, customerId: string, page = 0) =>
  apiRequest<{ items: Payment[]; totalPages: number }>('getPaymentListByCustomerId', {
    path: path`/payment/list/${companyId}?page=${page}&pageSize=10&customerId=${customerId}`,
  });
