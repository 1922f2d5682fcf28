import { useCallback } from 'react';
import { Platform, type View } from 'react-native';

/** For a view that is out of sight though still drawn: neither keyboard nor screen reader shall get into it. */
export function useInert(isInert: boolean) {
  const ref = useCallback(
    (view: View | null) => {
      if (Platform.OS === 'web') (view as unknown as HTMLElement | null)?.toggleAttribute('inert', isInert);
    },
    [isInert],
  );
  return { ref, 'aria-hidden': isInert };
}
