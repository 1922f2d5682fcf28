import { itemScreens, type ItemRoutes } from '@/features/items/itemRoutes';
import { catalogueItemScreens, type CatalogueItemRoutes } from '@/features/catalogue/catalogueItemRoutes';
import { stackOf } from '@/ui/pages/stackOf';

export type AddItemStackRoutes = ItemRoutes & CatalogueItemRoutes;

/** The business's items, and the way into the catalogue. */
export default stackOf<AddItemStackRoutes>({
  ...itemScreens,
  ...catalogueItemScreens,
});
