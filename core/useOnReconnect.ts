import { useEffect } from 'react';
import { onlineManager } from '@tanstack/react-query';
import { useLatestCallback } from './useLatestCallback';

/** Runs each time the device is back online. Queries load again by themselves; this is for what is loaded without one. */
export function useOnReconnect(action: () => unknown): void {
  const latest = useLatestCallback(action);
  useEffect(() => onlineManager.subscribe((isOnline) => isOnline && void latest()), [latest]);
}
