import { useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

const noInsets = { top: 0, bottom: 0 };

/** What the system's bars cover of the window, which stands upright; nothing where no provider says so. */
export function useInsets(): { top: number; bottom: number } {
  return useContext(SafeAreaInsetsContext) ?? noInsets;
}
