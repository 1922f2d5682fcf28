import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** What the documents' stack shows of deliveries. */
export type DeliveryListRoutes = {
  DeliveryNotesScreen: undefined;
};

export const deliveryListScreens: Screens<DeliveryListRoutes> = {
  DeliveryNotesScreen: comingSoon,
};
