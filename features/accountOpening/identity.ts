import type { AuthenticationInfo } from '@/api/accountOpening';
import { deviceStorage } from '@/core/persistence/storage';
import { LumekoModule } from '@/core/platform/identityModule';
import { settings } from '@/core/settings';
import { userAccountStore } from '@/core/stores/userAccount';
import { errorName, logEvent } from '@/core/telemetry';

const PROVIDER = 'SOBRAT';
const LOCALE = 'fa-IR';

/*
 * The module knows one person for each device, and nothing of the app's users. The device remembers for whom it was, also
 * after they have signed out: else the next user would open an account in that person's name.
 */
const ENROLLED_USER = 'identity-enrolled-user';

/** Whether the user has proved who they are on this device; nothing when the module gives no answer. */
export async function checkIsEnroll(): Promise<boolean | undefined> {
  const event = { timestamp: new Date().toISOString() };
  try {
    const answer = await LumekoModule.isEnroll(PROVIDER);
    if (answer !== 'true' && answer !== 'false') return undefined;
    const isEnrolled = answer === 'true' && (await deviceStorage.getItem(ENROLLED_USER)) === userAccountStore.id;
    logEvent('lumeko_enrollment_check', { ...event, is_enrolled: isEnrolled });
    return isEnrolled;
  } catch (error) {
    logEvent('lumeko_enrollment_check_error', { ...event, error_message: errorName(error) });
    return undefined;
  }
}

/** Lets the user prove it, and answers whether that was done. Raises when the module fails. */
export async function enrollUser(): Promise<boolean> {
  const { id } = userAccountStore;
  const { identityConfiguration } = settings;
  // From here on the module may know another person.
  await deviceStorage.removeItem(ENROLLED_USER);
  if (!(await LumekoModule.enroll(LOCALE, identityConfiguration, PROVIDER, '{}', null, true, false))) return false;
  await deviceStorage.setItem(ENROLLED_USER, id);
  return (await checkIsEnroll()) === true;
}

/** Signs in the user's name; nothing when that fails. */
export async function signUserId(): Promise<string | undefined> {
  try {
    return (await LumekoModule.sign(userAccountStore.id, LOCALE, PROVIDER)).signedTextWithNationalCode;
  } catch {
    return undefined;
  }
}

/** What the bank wants to know of whoever asks, out of a signed text. */
export const authenticationInfoOf = (digitalSignature: string | undefined): AuthenticationInfo => ({
  authenticationProviderType: 'LUMEKO',
  digitalSignature,
  rawData: userAccountStore.id,
});
