import type { ItemCategoryType } from '@/api/items';
import { businessStore } from '@/core/stores/business';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';
import type { ItemRecord } from './shared/itemRecord';

/** The items' part of their stack. */
export type ItemRoutes = {
  /** `type` begins a new item, `isDuplicate` a copy of the given one; `fromCatalog` adds what the catalogue shows. */
  AddItemScreen:
    | { item?: ItemRecord; isDuplicate?: boolean; fromCatalog?: boolean; type?: ItemCategoryType }
    | undefined;
  ItemsScreen: { createIsVisible?: boolean } | undefined;
  ItemDetailsScreen: { itemData: ItemRecord };
  ItemArchiveListScreen: undefined;
};

export const itemScreens: Screens<ItemRoutes> = {
  AddItemScreen: guardedScreen(
    () => businessStore.hasAuthority('CREATE_ITEM'),
    lazyScreen(() => import('./editor/AddItemScreen')),
  ),
  ItemsScreen: lazyScreen(() => import('./list/ItemsScreen'), 'ITEMS'),
  ItemDetailsScreen: lazyScreen(() => import('./details/ItemDetailsScreen'), 'ITEM_DETAILS'),
  ItemArchiveListScreen: lazyScreen(() => import('./list/ItemArchiveListScreen'), 'ITEMS_ARCHIVE'),
};
