import type { BiometricResult } from './biometrics';

export async function canAskForBiometrics(): Promise<boolean> {
  return false;
}

export const canUseBiometrics = canAskForBiometrics;

export async function askForBiometrics(_promptMessage: string): Promise<BiometricResult> {
  return { success: false, error: 'not_available' };
}
