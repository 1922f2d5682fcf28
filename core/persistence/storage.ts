import { openKeyValueStore } from '@/core/platform/keyValueStore';
import { de as decipher, en as encipher, gsk as getCipherKey } from './cipher';

/** Where a store's record lies. Asynchronous in form, so that a slower place could take its part. */
export interface StorageAdapter {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  clear(): Promise<void>;
  /** Tells when another window of the app has changed the record. Returns a function that stops it. */
  watchItem(key: string, onChange: () => void): () => void;
}

export const secureStorage = openKeyValueStore('pelora-secure-storage');

/** The enciphered records of the stores. What cannot be read counts as absent; failed writes are raised. */
export function createMMKVStorage(): StorageAdapter {
  return {
    async getItem(key) {
      try {
        const text = secureStorage.get(key);
        return text ? decipher(text, getCipherKey()) || null : null;
      } catch {
        return null;
      }
    },
    async setItem(key, value) {
      secureStorage.set(key, encipher(value, getCipherKey()));
    },
    async removeItem(key) {
      secureStorage.remove(key);
    },
    async clear() {
      secureStorage.clear();
    },
    watchItem: (key, onChange) => secureStorage.watch(key, onChange),
  };
}

export const translationStorage = openKeyValueStore('pelora-translations-storage');

/** The text tables: no secrets, and large, so they are kept plain. */
export function createTranslationStorage(): StorageAdapter {
  const adapter = plainAdapter(translationStorage);
  return { ...adapter, getItem: (key) => adapter.getItem(key).catch(() => null) };
}

const plainStorage = openKeyValueStore('pelora-device-storage');

/** Drafts and small flags, as plain text. Failures are raised to the caller. */
export const deviceStorage: StorageAdapter = plainAdapter(plainStorage);

/** Whether there is such a plain record: known at once. */
export const isOnDevice = (key: string): boolean => plainStorage.get(key) !== undefined;

function plainAdapter(storage: ReturnType<typeof openKeyValueStore>): StorageAdapter {
  return {
    async getItem(key) {
      return storage.get(key) || null;
    },
    async setItem(key, value) {
      storage.set(key, value);
    },
    async removeItem(key) {
      storage.remove(key);
    },
    async clear() {
      storage.clear();
    },
    watchItem: (key, onChange) => storage.watch(key, onChange),
  };
}

export function storageInfo(storage: ReturnType<typeof openKeyValueStore>) {
  try {
    const keys = storage.keys();
    const totalSizeBytes = keys.reduce((sum, key) => sum + (storage.get(key)?.length ?? 0), 0);
    return { keyCount: keys.length, totalSizeBytes, totalSizeKB: (totalSizeBytes / 1024).toFixed(1), keys };
  } catch {
    return { keyCount: 0, totalSizeBytes: 0, totalSizeKB: '0.0', keys: [] };
  }
}
