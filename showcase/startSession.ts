import { userAccountStore } from '@/core/stores/userAccount';
import { checkPersistedData, runStartupCheck } from '@/session/startupCheck';

/** For sections that show real records: those of whoever is signed in on this device, if anybody is. */
export async function startSession() {
  await checkPersistedData();
  if (userAccountStore.token) await runStartupCheck();
}
