import { useNavigation } from '@react-navigation/native';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import type { SayadRoutes } from './sayadRoutes';
import { SayadIdStep } from './shared/SayadIdStep';

/** The first step of giving a cheque back: which one, and why. */
export default function SayadReturnScreen01() {
  const navigation = useNavigation<StackNavigation<SayadRoutes>>();
  return (
    <SayadIdStep
      title="RETURN_SAYAD"
      steps={2}
      descriptionLabel="RETURN_DESCRIPTION"
      onFound={(chequeInfo, description) => navigation.navigate('SayadReturnScreen02', { chequeInfo, description })}
    />
  );
}
