/*
 * Passes the route's params on to the item form as props and keys the form by them, so that
 * another key mounts a fresh form.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { ItemRoutes } from '@/features/items/itemRoutes';
import { useFormKey } from '@/ui/pages/useFormKey';
import { AddItemForm } from './AddItemForm';

/** Adds an item, or changes one. */
export default observer(function AddItemScreen() {
  const { params } = useRoute<RouteProp<ItemRoutes, 'AddItemScreen'>>();
  return <AddItemForm key={useFormKey(params)} {...params} />;
});
