import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useBackHandler } from '@/core/platform/window/useBackHandler';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

/** Leads to the bank's tab, and has the system's back action do the same: what lies below is done with. */
export function useLeaveForBank(): () => void {
  const navigation = useNavigation<AppNavigation>();
  const leave = () => navigation.navigate('Tabs', { screen: 'BankStack' });
  useBackHandler(() => {
    leave();
    return true;
  }, useIsFocused());
  return leave;
}
