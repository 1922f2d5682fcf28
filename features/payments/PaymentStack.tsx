import type { Invoice } from '@/api/invoices';
import { comingSoon } from '@/ui/pages/comingSoon';
import { stackOf } from '@/ui/pages/stackOf';

export type PaymentRoutes = {
  AddPaymentScreen: { invoiceData: Invoice };
};

/** A payment against an invoice. */
export default stackOf<PaymentRoutes>({
  AddPaymentScreen: comingSoon,
});
