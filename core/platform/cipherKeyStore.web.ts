import { openKeyValueStore } from './keyValueStore';

// A browser has no keystore: the key lies beside what it enciphers and protects nothing there.
const storage = openKeyValueStore('pelora-cipher');

export function readCipherKey(): string | null {
  return storage.get('key') ?? null;
}

export function writeCipherKey(key: string): void {
  storage.set('key', key);
}
