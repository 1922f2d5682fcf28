import type { ComponentType } from 'react';
import { comingSoon } from '@/ui/pages/comingSoon';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import { stackOf } from '@/ui/pages/stackOf';
import { mayOpen, type CatalogRoutes } from './catalogRoutes';

const guarded = (page: keyof CatalogRoutes, Screen: ComponentType<object>) =>
  guardedScreen(() => mayOpen(page), Screen);

/** The pages of one online catalogue. */
export default stackOf<CatalogRoutes>({
  CatalogItemsScreen: guarded(
    'CatalogItemsScreen',
    lazyScreen(() => import('./items/CatalogItemsScreen'), 'CATALOG_ITEMS'),
  ),
  CatalogInfoScreen: guarded(
    'CatalogInfoScreen',
    lazyScreen(() => import('./information/CatalogInfoScreen'), 'CATALOG_PAGE_INFO'),
  ),
  CatalogAppearanceScreen: guarded(
    'CatalogAppearanceScreen',
    lazyScreen(() => import('./appearance/CatalogAppearanceScreen'), 'CATALOG_PAGE_DESIGN'),
  ),
  CatalogSettingsScreen: guarded(
    'CatalogSettingsScreen',
    lazyScreen(() => import('./settings/CatalogSettingsScreen'), 'CATALOG_SETTINGS'),
  ),
  CatalogDeliveryMethodsScreen: guarded('CatalogDeliveryMethodsScreen', comingSoon),
});
