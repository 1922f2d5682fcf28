import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ToastIt } from '@/ui/toasts/toasts';

/** There is no app around the pieces: a toast names the screen that a press would open. */
export const toastNavigation = {
  isFocused: () => true,
  addListener: () => () => {},
  navigate: (route: string, target?: { screen?: string }) =>
    ToastIt([route, target?.screen].filter(Boolean).join(' › ')),
} as unknown as AppNavigation & NavigationProp<ParamListBase>;
