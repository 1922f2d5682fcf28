/*
 * Keeps the payment gateways and the payments on invoices, and answers requests to list them.
 * `addPayment` ties a payment to its invoice by raising the invoice's sum along with storing the
 * record.
 */
import type * as api from '@/api/payments';
import { invoices } from './invoices';
import { rowsOf } from './server/businesses';
import { listPage } from './server/lists';
import { pageOf } from './server/input';
import { collection } from './server/records';
import { allowed, get, type Answers } from './server/router';

export const paymentGateways = collection<api.PaymentGateway & { companyId: string }>('paymentGateways');

type InvoicePayment = api.Payment & { companyId: string; invoiceId: string; customerId: string };

/** What was paid on invoices. An invoice's `payments` is the sum of its own. */
export const payments = collection<InvoicePayment>('payments');

/**
 * New payments should come through here, because a bare `payments.put` would leave the invoice's
 * sum behind. With 300 paid so far, a payment of 200 makes it 500; an invoice without a sum starts
 * from 0. If the invoice isn't found, the payment is stored all the same.
 */
export function addPayment(payment: InvoicePayment) {
  const invoice = invoices.get(payment.invoiceId);
  if (invoice) invoices.put(invoice, { payments: (invoice.payments ?? 0) + payment.amount });
  return payments.put(payment);
}

export const paymentRoutes: Answers<typeof api, 'getPaymentByInvoiceId' | 'deletePayment'> = {
  paymentGatewayList: get('/payment-gateways/:companyId', ({ business, query }) => ({
    data: pageOf(rowsOf(business, paymentGateways), query).rows,
  })),
  getPaymentListByCustomerId: allowed(
    'GET_ALL_CUSTOMER',
    get('/payment/list/:companyId', ({ business, query }) => {
      const { rows, ...totals } = listPage(rowsOf(business, payments), query, { customerId: 'value' });
      return { items: rows, ...totals };
    }),
  ),
};
