import { useEffect, useRef } from 'react';

/**
 * Gives what moves things on the screen once the mouse button that is down has been lifted. A browser clicks only what
 * lies under the mouse at both times, and a field already loses the focus at the first.
 */
export function useAfterPress(): (action: () => void) => void {
  const lifted = useRef<Promise<void>>(undefined);
  useEffect(() => {
    let lift: () => void = () => undefined;
    const handleDown = () => {
      lifted.current = new Promise((resolve) => (lift = resolve));
    };
    const handleUp = () => {
      lifted.current = undefined;
      // The click comes in the same go.
      setTimeout(lift);
    };
    addEventListener('pointerdown', handleDown, true);
    addEventListener('pointerup', handleUp, true);
    addEventListener('pointercancel', handleUp, true);
    return () => {
      removeEventListener('pointerdown', handleDown, true);
      removeEventListener('pointerup', handleUp, true);
      removeEventListener('pointercancel', handleUp, true);
    };
  }, []);
  return (action) => {
    if (lifted.current) void lifted.current.then(action);
    else action();
  };
}
