import { makeAutoObservable, reaction, runInAction } from 'mobx';
import type { StorageAdapter } from './storage';

/** Raised when the device would not take a record (storage full, keystore away), lowered by the next good write. */
export const persistenceState = makeAutoObservable({
  hasWriteFailed: false,
  report(failed: boolean) {
    this.hasWriteFailed = failed;
  },
});

interface Options<T> {
  name: string;
  properties: (keyof T & string)[];
  storage: StorageAdapter;
  /** Other windows of the browser write the record too: this one then writes only what it has changed itself. */
  isShared?: boolean;
}

/**
 * Restores the named properties of a store and writes them back when one of them changes. The promise ends when
 * the record has been read. A property that was set before that keeps its new value.
 */
export async function persistStore<T extends object>(
  store: T,
  { name, properties, storage, isShared }: Options<T>,
): Promise<void> {
  const textOf = (property: keyof T) => JSON.stringify(store[property]);
  const defaults = properties.map(textOf);
  const record = await readRecord(storage, name);
  let hasEarlierChange = false;
  runInAction(() => {
    properties.forEach((property, index) => {
      if (textOf(property) !== defaults[index]) hasEarlierChange = true;
      else if (property in record) store[property] = record[property] as T[typeof property];
    });
  });

  let isWaiting = false;
  let lastWrite = Promise.resolve();
  /** The values as last written. Empty when the whole record has to be written. */
  let written = isShared && !hasEarlierChange ? properties.map(textOf) : [];
  const write = async () => {
    isWaiting = false;
    const texts = properties.map(textOf);
    const changed = properties.filter((_, index) => texts[index] !== written[index]);
    const own = Object.fromEntries(changed.map((property) => [property, store[property]]));
    try {
      const others = isShared ? await readRecord(storage, name) : {};
      await storage.setItem(name, JSON.stringify({ ...others, ...own }));
      if (isShared) written = texts;
      if (persistenceState.hasWriteFailed) persistenceState.report(false);
    } catch {
      persistenceState.report(true);
    }
  };
  reaction(
    () => properties.map(textOf),
    () => {
      // All changes of one turn make one write: enciphering a large record takes a while on a phone.
      if (isWaiting) return;
      isWaiting = true;
      lastWrite = lastWrite.then(write);
    },
    { fireImmediately: hasEarlierChange, equals: (a, b) => a.every((text, index) => text === b[index]) },
  );
}

/** What the storage holds of a store; an unreadable record is empty. */
export async function readRecord(storage: StorageAdapter, name: string): Promise<Record<string, unknown>> {
  const text = await storage.getItem(name);
  try {
    const record: unknown = text ? JSON.parse(text) : {};
    return record && typeof record === 'object' ? (record as Record<string, unknown>) : {};
  } catch {
    return {};
  }
}
