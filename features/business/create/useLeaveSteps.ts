import { useNavigation } from '@react-navigation/native';
import type { BusinessRoutes } from '@/features/business/businessRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';

/**
 * Where the wizard for a new business leads at its end. The list replaces the steps, so that "back" doesn't open them
 * again.
 */
export function useLeaveSteps(isFromModal: boolean | undefined) {
  const navigation = useNavigation<StackNavigation<BusinessRoutes>>();
  return () => {
    if (isFromModal) navigation.navigate('Tabs');
    else navigation.reset({ index: 0, routes: [{ name: 'BusinessListScreen' }] });
  };
}
