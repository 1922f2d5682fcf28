import { userAccountStore } from '@/core/stores/userAccount';
import { logEvent } from '@/core/telemetry';

const logged = new Set<string>();

/** Sends an event once for each user, until the app starts anew. */
export function logUniqueEvent(name: string, params: Record<string, unknown>): void {
  const key = `${userAccountStore.id}/${name}`;
  if (logged.has(key)) return;
  logged.add(key);
  logEvent(name, params);
}
