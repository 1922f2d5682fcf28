import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useBackHandler } from '@/core/platform/window/useBackHandler';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

/** Leads to the bank's tab, and makes the system's back action do the same, as the screens below are finished. */
export function useLeaveForBank(): () => void {
  const navigation = useNavigation<AppNavigation>();
  const leave = () => navigation.navigate('Tabs', { screen: 'BankStack' });
  useBackHandler(() => {
    leave();
    return true;
  }, useIsFocused());
  return leave;
}
