import { deviceStorage } from '@/core/persistence/storage';
import { userAccountStore } from '@/core/stores/userAccount';
import { logEvent } from '@/core/telemetry';

const keyOf = (event: string) => `@lumeko_${event}_${userAccountStore.id || 'device'}`;
/** In UTC, where the day turns some hours later than in Iran. */
const today = () => new Date().toISOString().slice(0, 10);

async function hasEventBeenLogged(event: string): Promise<boolean> {
  try {
    const record = JSON.parse((await deviceStorage.getItem(keyOf(event))) ?? 'null') as { date?: string } | null;
    return record?.date === today();
  } catch {
    return false;
  }
}

async function markEventAsLogged(event: string): Promise<boolean> {
  try {
    await deviceStorage.setItem(keyOf(event), JSON.stringify({ status: 'logged', date: today() }));
    return true;
  } catch {
    return false;
  }
}

/** Sends an event of which one a day says enough. Tells whether it did. */
export async function logDailyUniqueEvent(event: string, params: Record<string, unknown> = {}): Promise<boolean> {
  if (await hasEventBeenLogged(event)) return false;
  logEvent(event, { ...params, timestamp: new Date().toISOString() });
  await markEventAsLogged(event);
  return true;
}
