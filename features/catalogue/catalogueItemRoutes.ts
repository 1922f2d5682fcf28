import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';

/** What the catalogue shows in the items' stack. */
export type CatalogueItemRoutes = {
  OnlineCatalogueScreen: undefined;
};

export const catalogueItemScreens: Screens<CatalogueItemRoutes> = {
  OnlineCatalogueScreen: lazyScreen(() => import('./home/OnlineCatalogueScreen'), 'catalogue'),
};
