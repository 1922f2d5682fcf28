import { onlineManager } from '@tanstack/react-query';

/** Waits before something is tried again; when the network returns meanwhile, the time has come at once. */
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
