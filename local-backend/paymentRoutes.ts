/*
 * Answers requests for a business's payment gateways and payments, and deletes payments. Each
 * handler gets its business from the router and reads rows through `rowsOf` or `rowOf` with that
 * business. Apart from the list of gateways, the routes are wrapped in `allowed` with the
 * permission they need.
 */
import type * as api from '@/api/payments';
import { paymentGateways, payments } from './payments';
import { rowOf, rowsOf } from './server/businesses';
import { pageOf } from './server/input';
import { listPage } from './server/lists';
import { refuse } from './server/refusal';
import { allowed, del, get, type Answers } from './server/router';
import { unpost } from './vouchers';

export const paymentRoutes: Pick<
  Answers<typeof api>,
  'paymentGatewayList' | 'getPaymentByInvoiceId' | 'getPaymentListByCustomerId' | 'deletePayment'
> = {
  paymentGatewayList: get('/payment-gateways/:companyId', ({ business, query }) => ({
    data: pageOf(rowsOf(business, paymentGateways), query).rows,
  })),
  getPaymentByInvoiceId: allowed(
    'GET_ALL_INVOICE',
    get('/payment/list/:companyId/:invoiceId', ({ business, params }) => ({
      items: rowsOf(business, payments).filter(({ invoiceId }) => invoiceId === params.invoiceId) as api.Payment[],
    })),
  ),
  getPaymentListByCustomerId: allowed(
    'GET_ALL_CUSTOMER',
    get('/payment/list/:companyId', ({ business, query }) => {
      // The page's rows go out as `items`; whatever else `listPage` returns is passed along beside
      // them.
      const { rows, ...totals } = listPage(rowsOf(business, payments), query, { customerId: 'value' });
      return { items: rows, ...totals };
    }),
  ),
  deletePayment: allowed(
    'UPDATE_ALL_INVOICE',
    del('/payment/delete/:companyId/:paymentId', ({ business, user, params }) => {
      const payment = rowOf(business, payments, params.paymentId);
      // Checked before anything changes, so a refused payment keeps both its voucher and its
      // record.
      if (payment.type !== 'MANUAL') refuse('SERVER_PAYMENT_NOT_MANUAL');
      // The voucher goes first, while the payment still tells which one it is; payments without
      // one skip this.
      if (payment.voucherId) unpost(business._id, payment.voucherId, user._id);
      payments.remove(payment);
      return { message: 'SUCCESS' };
    }),
  ),
};
