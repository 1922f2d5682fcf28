import * as Keychain from 'react-native-keychain';

export interface PromptTexts {
  title: string;
  subtitle: string;
  cancel: string;
}

/** Whether the device can keep something that only a fingerprint opens. */
export async function takesFingerprints(): Promise<boolean> {
  return (await Keychain.getSupportedBiometryType()) === Keychain.BIOMETRY_TYPE.FINGERPRINT;
}

/**
 * Keeps a short text, of 245 bytes at most, that only a fingerprint opens. It never leaves the device, and is lost when
 * the device learns another fingerprint. Raises when it can't be kept.
 */
export async function saveEntry(service: string, userName: string, value: string, prompt: PromptTexts): Promise<void> {
  const saved = await Keychain.setGenericPassword(userName || service, value, {
    service,
    accessControl: Keychain.ACCESS_CONTROL.BIOMETRY_CURRENT_SET,
    accessible: Keychain.ACCESSIBLE.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
    securityLevel: Keychain.SECURITY_LEVEL.SECURE_SOFTWARE,
    // Saving asks for no fingerprint with this kind, and opening several entries asks but once.
    storage: Keychain.STORAGE_TYPE.RSA,
    authenticationPrompt: prompt,
  });
  if (!saved) throw new Error('The keychain kept nothing');
}

/** What was kept, or that the user has dismissed the prompt. */
export type OpenedEntry = { value: string } | { cancelled: true };

/** Asks for the fingerprint. Null when nothing is kept; raises when it can't be read. */
export async function openEntry(service: string, prompt: PromptTexts): Promise<OpenedEntry | null> {
  try {
    const entry = await Keychain.getGenericPassword({
      service,
      accessControl: Keychain.ACCESS_CONTROL.BIOMETRY_CURRENT_SET,
      authenticationPrompt: prompt,
    });
    return entry ? { value: entry.password } : null;
  } catch (error) {
    if ((error as { code?: unknown }).code === Keychain.ERROR_CODE.AUTH_CANCELED) return { cancelled: true };
    throw error;
  }
}

export async function removeEntry(service: string): Promise<void> {
  if (!(await Keychain.resetGenericPassword({ service }))) throw new Error('The keychain removed nothing');
}
