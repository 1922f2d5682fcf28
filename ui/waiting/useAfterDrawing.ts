import { useCallback, useLayoutEffect, useState } from 'react';

/**
 * Gives a function that does its work once all that was set before is drawn. The second half of a double press may come
 * just before that, and still presses the button of the page as it was.
 */
export function useAfterDrawing() {
  const [work, setWork] = useState<() => void>();
  useLayoutEffect(() => {
    work?.();
  }, [work]);
  return useCallback((next: () => void) => setWork(() => next), []);
}
