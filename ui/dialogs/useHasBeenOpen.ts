import { useState } from 'react';

/**
 * Screens hold many windows that are never opened, and would pay for each when they are first drawn. A window is there
 * from its first opening on, so that it can also slide away.
 */
export function useHasBeenOpen(isOpen: boolean): boolean {
  const [hasBeenOpen, setHasBeenOpen] = useState(isOpen);
  if (isOpen && !hasBeenOpen) setHasBeenOpen(true);
  return isOpen || hasBeenOpen;
}
