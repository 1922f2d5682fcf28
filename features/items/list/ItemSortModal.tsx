import type { ItemSort } from '@/features/items/shared/itemQueries';
import { PRICE_ORDERS } from '@/ui/lists/sortOrders';
import { SortSheet, type SortSheetProps } from '@/ui/lists/SortSheet';

/** Orders items by age or by price. */
export function ItemSortModal(props: Omit<SortSheetProps<ItemSort>, 'orders'>) {
  return <SortSheet orders={PRICE_ORDERS} {...props} />;
}
