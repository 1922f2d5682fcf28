import type { ItemSort } from '@/features/items/shared/itemQueries';
import { PRICE_ORDERS } from '@/ui/lists/sortOrders';
import { SortSheet } from '@/ui/lists/SortSheet';

interface ItemSortModalProps {
  isModalVisible: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
  selectedSort: ItemSort;
  setSelectedSort: (sort: ItemSort) => void;
}

/** Orders items by age or by price. */
export function ItemSortModal(props: ItemSortModalProps) {
  return <SortSheet orders={PRICE_ORDERS} {...props} />;
}
