import type * as api from '@/api/payments';
import { pageOf } from './input';
import { collection } from './records';
import { get, type Answers } from './router';

export const paymentGateways = collection<api.PaymentGateway & { companyId: string }>('paymentGateways');

export const paymentRoutes: Answers<typeof api> = {
  paymentGatewayList: get('/payment-gateways/:companyId', ({ business, query }) => ({
    data: pageOf(
      paymentGateways.filter(({ companyId }) => companyId === business._id),
      query,
    ).rows,
  })),
};
