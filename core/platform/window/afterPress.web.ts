import { useEffect, useRef } from 'react';

/**
 * Gives what moves things on the screen once the mouse button that is down has been lifted. A browser clicks only what
 * lies under the mouse at both times, and a field already loses the focus at the first.
 */
export function useAfterPress(): (action: () => void) => void {
  const lifted = useRef<Promise<void>>(undefined);
  useEffect(() => {
    const listening = new AbortController();
    const options = { capture: true, signal: listening.signal };
    let lift: () => void = () => undefined;
    const handleDown = () => {
      lifted.current = new Promise((resolve) => (lift = resolve));
    };
    const handleUp = () => {
      lifted.current = undefined;
      // The click comes in the same go.
      setTimeout(lift);
    };
    addEventListener('pointerdown', handleDown, options);
    addEventListener('pointerup', handleUp, options);
    addEventListener('pointercancel', handleUp, options);
    return () => listening.abort();
  }, []);
  return (action) => {
    if (lifted.current) void lifted.current.then(action);
    else action();
  };
}
