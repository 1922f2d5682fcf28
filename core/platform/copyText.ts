import { setStringAsync } from 'expo-clipboard';

/** Puts a text on the clipboard, and answers whether the device let it. */
export async function copyText(text: string): Promise<boolean> {
  try {
    return await setStringAsync(text);
  } catch {
    return false;
  }
}
