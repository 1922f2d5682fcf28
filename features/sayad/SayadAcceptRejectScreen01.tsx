import { useNavigation } from '@react-navigation/native';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import type { SayadRoutes } from './sayadRoutes';
import { SayadIdStep } from './shared/SayadIdStep';

/** Which cheque the user accepts or rejects. */
export default function SayadAcceptRejectScreen01() {
  const navigation = useNavigation<StackNavigation<SayadRoutes>>();
  return (
    <SayadIdStep
      title="ACCEPT_REJECT_SAYAD"
      isExact
      isChecked
      onFound={(chequeInfo) => navigation.navigate('SayadAcceptRejectScreen02', { chequeInfo })}
    />
  );
}
