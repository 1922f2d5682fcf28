import * as LocalAuthentication from 'expo-local-authentication';

export type BiometricResult = { success: true } | { success: false; error: string };

/** Whether the device can ask for a finger, a face or its own code. */
export async function canAskForBiometrics(): Promise<boolean> {
  return (await LocalAuthentication.getEnrolledLevelAsync()) !== LocalAuthentication.SecurityLevel.NONE;
}

/** Shows the device's biometric or credential prompt. `error` is "user_cancel" when the user dismissed it. */
export async function askForBiometrics(promptMessage: string): Promise<BiometricResult> {
  const result = await LocalAuthentication.authenticateAsync({ promptMessage, requireConfirmation: false });
  return result.success ? { success: true } : { success: false, error: result.error };
}
