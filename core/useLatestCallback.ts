import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * A function that stays the same for effects, timers and listeners, and always does what the latest drawing gave it.
 * React's own `useEffectEvent` keeps the first one for ever inside an `observer`.
 */
export function useLatestCallback<Args extends unknown[], Result>(
  callback: (...args: Args) => Result,
): (...args: Args) => Result {
  const latest = useRef(callback);
  useInsertionEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args) => latest.current(...args), []);
}
