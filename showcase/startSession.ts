import { userAccountStore } from '@/core/stores/userAccount';
import { checkPersistedData, runStartupCheck } from '@/session/startupCheck';

/** Signs in for sections that show real records, if a user is stored on this device. */
export async function startSession() {
  await checkPersistedData();
  if (userAccountStore.token) await runStartupCheck();
}
