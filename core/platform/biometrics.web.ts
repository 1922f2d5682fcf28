import type { BiometricResult } from './biometrics';

export async function canUseBiometrics(): Promise<boolean> {
  return false;
}

export async function askForBiometrics(_promptMessage: string): Promise<BiometricResult> {
  return { success: false, error: 'not_available' };
}
