import { createMMKV } from 'react-native-mmkv';

/** A named place for texts on the device, read and written at once. */
export interface KeyValueStore {
  get(key: string): string | undefined;
  set(key: string, value: string): void;
  remove(key: string): void;
  keys(): string[];
  clear(): void;
  /** Tells when another window of the app has written or removed the text. Returns a function that stops it. */
  watch(key: string, onChange: () => void): () => void;
}

export function openKeyValueStore(id: string): KeyValueStore {
  const instance = createMMKV({ id });
  return {
    get: (key) => instance.getString(key),
    set: (key, value) => instance.set(key, value),
    remove: (key) => {
      instance.remove(key);
    },
    keys: () => instance.getAllKeys(),
    clear: () => instance.clearAll(),
    // The phone has one window of the app.
    watch: () => () => undefined,
  };
}
