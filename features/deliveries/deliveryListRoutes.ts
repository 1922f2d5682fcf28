import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';

/** What the documents' stack shows of deliveries. */
export type DeliveryListRoutes = {
  DeliveryNotesScreen: undefined;
};

export const deliveryListScreens: Screens<DeliveryListRoutes> = {
  DeliveryNotesScreen: lazyScreen(() => import('./notes/DeliveryNotesScreen'), 'DELIVERY_NOTE'),
};
