import { getUserProfile, loginWithPassword } from '@/api/account';
import { businessStore } from '@/core/stores/business';
import { getDeviceInfoWithId } from '@/core/stores/device';
import { userAccountStore } from '@/core/stores/userAccount';
import { samplePassword } from '@/local-backend/sample/seed';
import { startBackend } from '@/local-backend/startBackend';
import { loadBusinesses } from '@/session/businessData';
import { storeUser } from '@/session/storeUser';
import { toastStore } from '@/ui/toasts/toasts';

/** A backend for one test file, with its sample data. */
export async function startTestBackend() {
  const backend = await startBackend();
  userAccountStore.updateBaseUrl(`${backend.url}/api/v1`);
  userAccountStore.updateBaseUrlV2(`${backend.url}/api/v2`);
  return backend;
}

/** Begins a session of a sample user, which is all that requests need. */
export async function logIn(email: string) {
  const reply = await loginWithPassword(email, samplePassword, await getDeviceInfoWithId());
  userAccountStore.updateToken(reply!.data!.token);
  userAccountStore.updateRefreshToken(reply!.data!.refreshToken);
}

/** Fills the stores as a start of the app does for a sample user, in one of the user's businesses. */
export async function signIn(email: string, businessId = '') {
  // A test that waits for a message must not find that of the one before.
  for (const { message } of toastStore.messages) toastStore.removeMessage(message);
  await logIn(email);
  storeUser((await getUserProfile())!.info!);
  businessStore.updateBusinessData([]);
  businessStore.updateSelectedBusinessId(businessId);
  await loadBusinesses();
}
