import * as SecureStore from 'expo-secure-store';

const NAME = 'pelora-storage-key';

/** The cipher key in the device's keystore; null only when the keystore says for certain that it has none. */
export function readCipherKey(): string | null {
  return SecureStore.getItem(NAME);
}

export function writeCipherKey(key: string): void {
  SecureStore.setItem(NAME, key);
}
