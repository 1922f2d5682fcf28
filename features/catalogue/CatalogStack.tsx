import { comingSoon } from '@/ui/pages/comingSoon';
import { stackOf } from '@/ui/pages/stackOf';

export type CatalogRoutes = {
  CatalogItemsScreen: undefined;
  CatalogInfoScreen: undefined;
  CatalogAppearanceScreen: undefined;
  CatalogSettingsScreen: undefined;
  CatalogDeliveryMethodsScreen: undefined;
};

/** The pages of one online catalogue. */
export default stackOf<CatalogRoutes>({
  CatalogItemsScreen: comingSoon,
  CatalogInfoScreen: comingSoon,
  CatalogAppearanceScreen: comingSoon,
  CatalogSettingsScreen: comingSoon,
  CatalogDeliveryMethodsScreen: comingSoon,
});
