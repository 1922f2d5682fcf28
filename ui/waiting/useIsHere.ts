import { useCallback, useContext, useEffect, useRef } from 'react';
import { NavigationContext } from '@react-navigation/native';

/**
 * Answers, whenever it is called, whether the user is still here: the caller is shown, and no other screen has been
 * opened over its own. What a late answer would open or sign in asks this first.
 */
export function useIsHere(): () => boolean {
  const navigation = useContext(NavigationContext);
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return useCallback(() => isShown.current && (navigation?.isFocused() ?? true), [navigation]);
}
