import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** The items' part of their stack. */
export type ItemRoutes = {
  AddItemScreen: { item?: object; isDuplicate?: boolean; fromCatalog?: boolean; type?: string } | undefined;
  ItemsScreen: { createIsVisible?: boolean } | undefined;
  ItemDetailsScreen: { item: object };
  ItemArchiveListScreen: undefined;
};

export const itemScreens: Screens<ItemRoutes> = {
  AddItemScreen: comingSoon,
  ItemsScreen: comingSoon,
  ItemDetailsScreen: comingSoon,
  ItemArchiveListScreen: comingSoon,
};
