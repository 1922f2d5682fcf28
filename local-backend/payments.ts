import type * as api from '@/api/payments';
import { rowsOf } from './server/businesses';
import { pageOf } from './server/input';
import { collection } from './server/records';
import { get, type Answers } from './server/router';

export const paymentGateways = collection<api.PaymentGateway & { companyId: string }>('paymentGateways');

export const paymentRoutes: Answers<typeof api> = {
  paymentGatewayList: get('/payment-gateways/:companyId', ({ business, query }) => ({
    data: pageOf(rowsOf(business, paymentGateways), query).rows,
  })),
};
