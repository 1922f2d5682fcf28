import { useCallback } from 'react';
import { Platform, type View } from 'react-native';

/** For views that are hidden but still drawn: keeps the keyboard's focus and screen readers out. */
export function useInert(isInert: boolean) {
  const ref = useCallback(
    (view: View | null) => {
      if (Platform.OS === 'web') (view as unknown as HTMLElement | null)?.toggleAttribute('inert', isInert);
    },
    [isInert],
  );
  return { ref, 'aria-hidden': isInert };
}
