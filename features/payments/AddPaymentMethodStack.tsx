import { comingSoon } from '@/ui/pages/comingSoon';
import { stackOf } from '@/ui/pages/stackOf';

export type PaymentMethodRoutes = {
  AddPaymentMethodScreen: undefined;
  EditPaymentMethodScreen: { gatewayData: object };
};

/** How customers may pay the business. */
export default stackOf<PaymentMethodRoutes>({
  AddPaymentMethodScreen: comingSoon,
  EditPaymentMethodScreen: comingSoon,
});
