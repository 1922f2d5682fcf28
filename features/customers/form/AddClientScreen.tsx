import { useState } from 'react';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import type { ClientRoutes } from '@/features/customers/AddClientStack';
import { AddClientForm } from './AddClientForm';

/** Adds a person, or changes one. */
export default observer(function AddClientScreen() {
  const { params } = useRoute<RouteProp<ClientRoutes, 'AddClientScreen'>>();
  // Whoever opens the form for somebody else, while it is still open, gets a new one.
  const [opening, setOpening] = useState({ params, count: 0 });
  if (opening.params !== params) setOpening({ params, count: opening.count + 1 });
  return <AddClientForm key={`${businessStore.selectedBusinessId} ${opening.count}`} {...params} />;
});
