import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import type { SayadRoutes } from './sayadRoutes';
import { ReceiverStep } from './shared/ReceiverStep';

/** Whom the cheque is written to. */
export default function SayadRegisterChequeScreen02() {
  const navigation = useNavigation<StackNavigation<SayadRoutes>>();
  const { params } = useRoute<RouteProp<SayadRoutes, 'SayadRegisterChequeScreen02'>>();
  return (
    <ReceiverStep
      title="REGISTER_SAYAD"
      step={2}
      steps={3}
      onNext={(receivers) => navigation.navigate('SayadRegisterChequeScreen03', { receivers, ...params })}
    />
  );
}
