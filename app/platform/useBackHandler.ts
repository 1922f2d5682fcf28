import { useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';

/** Asks the handler first when the system's back action comes. It answers true when it has dealt with it. */
export function useBackHandler(handler: () => boolean, isActive = true): void {
  const latest = useRef(handler);
  useEffect(() => {
    latest.current = handler;
  });
  useEffect(() => {
    if (!isActive) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => latest.current());
    return () => subscription.remove();
  }, [isActive]);
}
