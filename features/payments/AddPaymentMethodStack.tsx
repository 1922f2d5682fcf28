import type { PaymentGateway } from '@/api/payments';
import { businessStore } from '@/core/stores/business';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import { stackOf } from '@/ui/pages/stackOf';
import AddPaymentMethodScreen from './methods/AddPaymentMethodScreen';
import EditPaymentMethodScreen from './methods/EditPaymentMethodScreen';

export type PaymentMethodRoutes = {
  AddPaymentMethodScreen: undefined;
  EditPaymentMethodScreen: { gatewayData: PaymentGateway };
};

/** How customers may pay the business. */
export default stackOf<PaymentMethodRoutes>({
  AddPaymentMethodScreen: guardedScreen(() => businessStore.role === 'MANAGER', AddPaymentMethodScreen),
  EditPaymentMethodScreen,
});
