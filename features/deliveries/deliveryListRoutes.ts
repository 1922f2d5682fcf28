import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';

/** What the documents' stack shows of deliveries. */
export type DeliveryListRoutes = {
  /** After a new delivery, made then, the list starts at its top. */
  DeliveryNotesScreen: { madeAt: number } | undefined;
};

export const deliveryListScreens: Screens<DeliveryListRoutes> = {
  DeliveryNotesScreen: lazyScreen(() => import('./notes/DeliveryNotesScreen'), 'DELIVERY_NOTE'),
};
