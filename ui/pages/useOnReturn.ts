import { useCallback, useRef } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { useLatestCallback } from '@/core/useLatestCallback';

/** Runs each time the user comes back to the screen, but not when it opens. */
export function useOnReturn(action: () => unknown): void {
  const latest = useLatestCallback(action);
  const hasLeft = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (hasLeft.current) latest();
      return () => {
        hasLeft.current = true;
      };
    }, [latest]),
  );
}
