import * as LocalAuthentication from 'expo-local-authentication';

export type BiometricResult = { success: true } | { success: false; error: string };

/** Whether the device knows a finger or a face. A device code alone doesn't count. */
export async function canUseBiometrics(): Promise<boolean> {
  try {
    const types = await LocalAuthentication.supportedAuthenticationTypesAsync();
    return types.length > 0 && (await LocalAuthentication.isEnrolledAsync());
  } catch {
    return false;
  }
}

/** Shows the device's biometric or credential prompt. `error` is "user_cancel" when the user dismissed it. */
export async function askForBiometrics(promptMessage: string): Promise<BiometricResult> {
  const result = await LocalAuthentication.authenticateAsync({ promptMessage, requireConfirmation: false });
  return result.success ? { success: true } : { success: false, error: result.error };
}
