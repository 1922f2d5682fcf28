import type { Invoice } from '@/api/invoices';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import { stackOf } from '@/ui/pages/stackOf';

export type PaymentRoutes = {
  AddPaymentScreen: { invoiceData: Invoice };
  AddRefundScreen: { invoiceData: Invoice };
};

/** A payment against an invoice. */
export default stackOf<PaymentRoutes>({
  AddPaymentScreen: lazyScreen(() => import('./AddPaymentScreen'), 'ADD_MANUAL_PAYMENT'),
  AddRefundScreen: lazyScreen(() => import('./AddRefundScreen'), 'RECORD_REFUND'),
});
