import { flagStore } from '@/core/flags';
import { businessStore } from '@/core/stores/business';
import { signIn, testBackend } from '@/testing/testSession';
import { loadBusinesses } from './businessData';
import { clearLocalSession } from './clearLocalSession';

testBackend();

/** Holds back the server's next answer from a path until the test releases it. */
function holdNext(path: string) {
  const { fetch } = globalThis;
  let arrive: () => void = () => undefined;
  const isHeld = new Promise<void>((resolve) => (arrive = resolve));
  let release: () => void = () => undefined;
  const way = new Promise<void>((resolve) => (release = resolve));
  const spy = jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, init) => {
    const response = await fetch(address, init);
    if ((address as string).endsWith(path)) {
      spy.mockRestore();
      arrive();
      await way;
    }
    return response;
  });
  return { isHeld, release };
}

test('what the last user still waited for changes nothing for the next one', async () => {
  await signIn('maryam@pelora.example');
  const held = holdNext('/company/list');
  void loadBusinesses();
  await held.isHeld;
  clearLocalSession();
  await signIn('mahsa@pelora.example');
  held.release();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(businessStore.selectedBusinessData?.name).toBe('آتلیه مهسا');
});

test('the feature flags are no longer asked for in the name of the user who has left', async () => {
  await signIn('maryam@pelora.example');
  const fetching = jest.spyOn(globalThis, 'fetch');
  clearLocalSession();
  await flagStore.refresh();
  const asked = fetching.mock.calls
    .map(([address]) => address as string)
    .filter((address) => address.includes('/proxy'));
  expect(asked.length).toBeGreaterThan(0);
  expect(asked.join()).not.toContain('userId');
});
