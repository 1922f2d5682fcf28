import { useEffect, useRef } from 'react';

/**
 * Delays whatever moves things on the screen until the mouse button is released. A browser clicks only what lies under
 * the mouse both when the button goes down and when it comes up, yet a field loses the focus already when it goes down.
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
      // The browser sends the click right after this event.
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
