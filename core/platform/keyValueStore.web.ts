import type { KeyValueStore } from './keyValueStore';

const storage = findStorage();

/** The browser's storage. If the user forbids it, values are lost with the page. */
function findStorage(): Pick<Storage, 'getItem' | 'setItem' | 'removeItem'> & { names: () => string[] } {
  try {
    const kept = window.localStorage;
    return {
      getItem: (name) => kept.getItem(name),
      setItem: (name, value) => kept.setItem(name, value),
      removeItem: (name) => kept.removeItem(name),
      names: () => Object.keys(kept),
    };
  } catch {
    const kept = new Map<string, string>();
    return {
      getItem: (name) => kept.get(name) ?? null,
      setItem: (name, value) => void kept.set(name, value),
      removeItem: (name) => void kept.delete(name),
      names: () => [...kept.keys()],
    };
  }
}

export function openKeyValueStore(id: string): KeyValueStore {
  const prefix = `${id}/`;
  const keys = () =>
    storage
      .names()
      .filter((name) => name.startsWith(prefix))
      .map((name) => name.slice(prefix.length));
  return {
    get: (key) => storage.getItem(prefix + key) ?? undefined,
    set: (key, value) => storage.setItem(prefix + key, value),
    remove: (key) => storage.removeItem(prefix + key),
    keys,
    clear: () => keys().forEach((key) => storage.removeItem(prefix + key)),
    watch(key, onChange) {
      // The name is null when the whole storage was cleared.
      const listen = ({ key: name }: StorageEvent) => (name === null || name === prefix + key) && onChange();
      window.addEventListener('storage', listen);
      return () => window.removeEventListener('storage', listen);
    },
  };
}
