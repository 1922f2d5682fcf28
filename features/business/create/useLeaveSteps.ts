import { useNavigation } from '@react-navigation/native';
import type { BusinessRoutes } from '@/features/business/businessRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';

/** Where the steps of adding a business lead when they end. The list takes their place: no way leads back into them. */
export function useLeaveSteps(isFromModal: boolean | undefined) {
  const navigation = useNavigation<StackNavigation<BusinessRoutes>>();
  return () => {
    if (isFromModal) navigation.navigate('Tabs');
    else navigation.reset({ index: 0, routes: [{ name: 'BusinessListScreen' }] });
  };
}
