import { onlineManager } from '@tanstack/react-query';

/** Waits before another attempt, but no longer than until the network returns. */
export const pauseUntilOnline = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => {
    const end = () => {
      clearTimeout(timer);
      unsubscribe();
      resolve();
    };
    const timer = setTimeout(end, milliseconds);
    const unsubscribe = onlineManager.subscribe((isOnline) => isOnline && end());
  });
