import { getUserProfile, loginWithPassword } from '@/api/account';
import { settings } from '@/core/settings';
import { businessStore } from '@/core/stores/business';
import { getDeviceInfoWithId } from '@/core/stores/device';
import { forgetOpenChanges } from '@/core/request/openChanges';
import { userAccountStore } from '@/core/stores/userAccount';
import { changeNews } from '@/ui/news/changeNews';
import { samplePassword } from '@/local-backend/sample/seed';
import { startBackend, type Backend } from '@/local-backend/startBackend';
import { loadBusinesses } from '@/session/businessData';
import { storeUser } from '@/session/storeUser';
import { toastStore } from '@/ui/toasts/toasts';

/** A backend with its sample data. Whoever starts it closes it: `testBackend` does both. */
export async function startTestBackend() {
  const backend = await startBackend();
  userAccountStore.updateBaseUrl(`${backend.url}/api/v1`);
  userAccountStore.updateBaseUrlV2(`${backend.url}/api/v2`);
  userAccountStore.updateWebBaseUrl(`${backend.url}/web`);
  settings.identityConfiguration = JSON.stringify({ service: `${backend.url}/api/v1/identity` });
  return backend;
}

/** A backend for all tests of a file, with its sample data. */
export function testBackend(): Backend {
  // Empty until the backend has started, as tests need the object before.
  const backend = {} as Backend;
  beforeAll(async () => void Object.assign(backend, await startTestBackend()));
  afterAll(() => backend.close());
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
  // Removes old messages, which a test could take for new ones.
  for (const { message } of toastStore.messages) toastStore.removeMessage(message);
  changeNews.forget();
  await logIn(email);
  storeUser((await getUserProfile())!.info!);
  forgetOpenChanges();
  businessStore.updateBusinessData([]);
  businessStore.updateSelectedBusinessId(businessId);
  await loadBusinesses();
}

/** `testBackend` with its sample data anew before each test, and the owner of the coffee shop signed in. */
export function ownersBackend(): Backend {
  const backend = testBackend();
  beforeEach(async () => {
    backend.reset();
    backend.clearFaults();
    await signIn('maryam@pelora.example', 'business-toranj');
  });
  return backend;
}
