import { getStringAsync } from 'expo-clipboard';

/** What was copied last; nothing when the device doesn't tell. */
export async function readClipboard(): Promise<string> {
  try {
    return await getStringAsync();
  } catch {
    return '';
  }
}
