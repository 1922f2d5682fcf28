import { makeAutoObservable } from 'mobx';
import { getUniqueDeviceId } from '@/core/platform/deviceFacts';
import { getMMKVInfo } from '@/showcase/parked/functions';
import { clearGSKCache as forgetCipherKey, de as decipher, en as encipher, gsk as getCipherKey } from './cipher';
import { persistStore, persistenceState } from './persistStore';
import { createMMKVStorage } from './storage';

const storage = createMMKVStorage();

const makeCounter = () =>
  makeAutoObservable({
    kept: 0,
    passing: 0,
    set(kept: number, passing = 0) {
      this.kept = kept;
      this.passing = passing;
    },
  });

async function openCounter(before?: (counter: ReturnType<typeof makeCounter>) => void) {
  const counter = makeCounter();
  const restored = persistStore(counter, { name: 'counter', properties: ['kept'], storage });
  before?.(counter);
  await restored;
  return counter;
}

beforeEach(() => storage.clear());

test('an enciphered record comes back whole, and only with its own key', () => {
  const key = getCipherKey();
  expect(decipher(encipher('سلام {"a":1}', key), key)).toBe('سلام {"a":1}');
  expect(decipher(encipher('text', key), '00'.repeat(32))).toBe('');
  expect(decipher('no cipher text', key)).toBe('');
  forgetCipherKey();
  expect(getCipherKey()).toBe(key);
  localStorage.setItem('pelora-cipher/key', 'damaged');
  expect(decipher(encipher('text', getCipherKey()), getCipherKey())).toBe('text');
});

test('a store keeps its named properties over a restart, and nothing else', async () => {
  const first = await openCounter();
  first.set(7, 8);
  await Promise.resolve();
  await Promise.resolve();
  expect(await openCounter()).toMatchObject({ kept: 7, passing: 0 });
  expect(localStorage.getItem('pelora-secure-storage/counter')).not.toContain('7,');
});

test('a value set before the record was read is not overwritten by it', async () => {
  (await openCounter()).set(1);
  await Promise.resolve();
  const counter = await openCounter((early) => {
    early.kept = 2;
  });
  expect(counter.kept).toBe(2);
});

test('windows that share a record keep what each has changed', async () => {
  const open = async () => {
    const store = makeCounter();
    await persistStore(store, { name: 'shared', properties: ['kept', 'passing'], storage, isShared: true });
    return store;
  };
  const [first, second] = [await open(), await open()];
  first.set(7);
  await new Promise((resolve) => setTimeout(resolve));
  second.set(0, 8);
  await new Promise((resolve) => setTimeout(resolve));
  expect(await open()).toMatchObject({ kept: 7, passing: 8 });
});

test('a damaged record reads as absent', async () => {
  localStorage.setItem('pelora-secure-storage/counter', 'ff00');
  expect((await openCounter()).kept).toBe(0);
  expect(getMMKVInfo()).toMatchObject({ keyCount: 1, totalSizeBytes: 4, totalSizeKB: '0.0' });
});

test('a device that takes no record keeps the values in memory and says so', async () => {
  const counter = await openCounter();
  const setItem = jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  counter.set(3);
  await new Promise((resolve) => setTimeout(resolve));
  expect(persistenceState.hasWriteFailed).toBe(true);
  // Every sign-in needs the id of the device.
  expect(await getUniqueDeviceId()).not.toBe('');
  setItem.mockRestore();
  counter.set(4);
  await new Promise((resolve) => setTimeout(resolve));
  expect(persistenceState.hasWriteFailed).toBe(false);
});
