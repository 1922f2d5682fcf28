import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { useLatestCallback } from '@/core/useLatestCallback';

/** Asks the handler first when the system's back action comes. It answers true when it has dealt with it. */
export function useBackHandler(handler: () => boolean, isActive = true): void {
  const answer = useLatestCallback(handler);
  useEffect(() => {
    if (!isActive) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', answer);
    return () => subscription.remove();
  }, [isActive, answer]);
}
