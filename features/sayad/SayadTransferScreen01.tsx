import { useNavigation } from '@react-navigation/native';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import type { SayadRoutes } from './sayadRoutes';
import { SayadIdStep } from './shared/SayadIdStep';

/** The first step of handing a cheque on: which one, and what for. */
export default function SayadTransferScreen01() {
  const navigation = useNavigation<StackNavigation<SayadRoutes>>();
  return (
    <SayadIdStep
      title="TRANSFER_SAYAD"
      nextTitle="APPLY_N_NEXT"
      steps={4}
      descriptionLabel="CHEQUE_TRANSFER_DESCRIPTION"
      onFound={(chequeInfo, description) => navigation.navigate('SayadTransferScreen02', { chequeInfo, description })}
    />
  );
}
