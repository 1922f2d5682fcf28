import { businessStore } from '@/core/stores/business';

export type CatalogRoutes = {
  CatalogItemsScreen: undefined;
  CatalogInfoScreen: undefined;
  CatalogAppearanceScreen: undefined;
  CatalogSettingsScreen: undefined;
  CatalogDeliveryMethodsScreen: undefined;
};

/** Whether the user's role may change what the page is about. Delivery methods belong to the business's settings. */
export const mayOpen = (page: keyof CatalogRoutes): boolean =>
  businessStore.hasAuthority(page === 'CatalogDeliveryMethodsScreen' ? 'UPDATE_COMPANY_SETTINGS' : 'UPDATE_ALL_ITEM');
