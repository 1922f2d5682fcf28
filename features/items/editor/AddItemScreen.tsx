import { useState } from 'react';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import type { ItemRoutes } from '@/features/items/itemRoutes';
import { AddItemForm } from './AddItemForm';

/** Adds an item, or changes one. */
export default observer(function AddItemScreen() {
  const { params } = useRoute<RouteProp<ItemRoutes, 'AddItemScreen'>>();
  // Whoever opens the form for another item, while it is still open, gets a new one.
  const [opening, setOpening] = useState({ params, count: 0 });
  if (opening.params !== params) setOpening({ params, count: opening.count + 1 });
  return <AddItemForm key={`${businessStore.selectedBusinessId} ${opening.count}`} {...params} />;
});
