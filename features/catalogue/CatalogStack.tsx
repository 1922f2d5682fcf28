import type { ComponentType } from 'react';
import type { TextKey } from '@/core/texts/tables';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import { stackOf } from '@/ui/pages/stackOf';
import { mayOpen, type CatalogRoutes } from './catalogRoutes';

const page = (name: keyof CatalogRoutes, title: TextKey, load: () => Promise<{ default: ComponentType<object> }>) =>
  guardedScreen(() => mayOpen(name), lazyScreen(load, title));

/** The pages of one online catalogue. */
export default stackOf<CatalogRoutes>({
  CatalogItemsScreen: page('CatalogItemsScreen', 'CATALOG_ITEMS', () => import('./items/CatalogItemsScreen')),
  CatalogInfoScreen: page('CatalogInfoScreen', 'CATALOG_PAGE_INFO', () => import('./information/CatalogInfoScreen')),
  CatalogAppearanceScreen: page(
    'CatalogAppearanceScreen',
    'CATALOG_PAGE_DESIGN',
    () => import('./appearance/CatalogAppearanceScreen'),
  ),
  CatalogSettingsScreen: page(
    'CatalogSettingsScreen',
    'CATALOG_SETTINGS',
    () => import('./settings/CatalogSettingsScreen'),
  ),
  CatalogDeliveryMethodsScreen: page(
    'CatalogDeliveryMethodsScreen',
    'SHIPPING_METHODS',
    () => import('./delivery/CatalogDeliveryMethodsScreen'),
  ),
});
