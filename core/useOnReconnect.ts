import { useEffect } from 'react';
import { onlineManager } from '@tanstack/react-query';
import { useLatestCallback } from './useLatestCallback';

/** Runs each time the device is back online. Queries reload by themselves; this is for all other data. */
export function useOnReconnect(action: () => unknown): void {
  const latest = useLatestCallback(action);
  useEffect(() => onlineManager.subscribe((isOnline) => isOnline && void latest()), [latest]);
}
