import { businessScreens, type BusinessRoutes } from '@/features/business/businessRoutes';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import { stackOf } from '@/ui/pages/stackOf';

/** The user's businesses, and how their customers can pay. */
export default stackOf<BusinessRoutes>({
  ...businessScreens,
  BusinessPaymentGatewaysScreen: lazyScreen(() => import('@/features/payments/methods/BusinessPaymentGatewaysScreen')),
});
