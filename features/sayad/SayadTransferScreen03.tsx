import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import type { SayadRoutes } from './sayadRoutes';
import { ReceiverStep } from './shared/ReceiverStep';

/** Whom the cheque is handed to. */
export default function SayadTransferScreen03() {
  const navigation = useNavigation<StackNavigation<SayadRoutes>>();
  const { params } = useRoute<RouteProp<SayadRoutes, 'SayadTransferScreen03'>>();
  return (
    <ReceiverStep
      title="TRANSFER_SAYAD"
      step={3}
      steps={4}
      onNext={(receivers) => navigation.navigate('SayadTransferScreen04', { receivers, ...params })}
    />
  );
}
