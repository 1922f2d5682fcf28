import { useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { ClientRoutes } from '@/features/customers/AddClientStack';
import { useFormKey } from '@/ui/pages/useFormKey';
import { AddClientForm } from './AddClientForm';

/** Adds a person, or changes one. */
export default observer(function AddClientScreen() {
  const { params } = useRoute<RouteProp<ClientRoutes, 'AddClientScreen'>>();
  return <AddClientForm key={useFormKey(params)} {...params} />;
});
