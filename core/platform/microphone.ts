import { PermissionsAndroid, type Rationale } from 'react-native';
import { logCrashLine } from '@/core/telemetry';

/** Asks for the microphone, which pages with voice messages need. Without it they work all the same. */
export async function askForMicrophone(rationale: Rationale): Promise<void> {
  try {
    await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.RECORD_AUDIO, rationale);
  } catch (error) {
    logCrashLine(`Warning: asking for the microphone failed: ${String(error)}`);
  }
}
