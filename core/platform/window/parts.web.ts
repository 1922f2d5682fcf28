import { PartGone } from './partGone';

type PartLoader = (address: string) => Promise<void>;

const ATTEMPTS = 4;

/** Waits until it is worth asking again for the app's own files. */
export const nextChance = (attempt: number) =>
  new Promise<void>((resolve) => {
    if (navigator.onLine) setTimeout(resolve, attempt * 1000);
    else window.addEventListener('online', () => resolve(), { once: true });
  });

/** Whether the server answers that it doesn't have the file, or sends the app's page in its place. */
const isGone = (address: string) =>
  fetch(address, { method: 'HEAD', cache: 'no-store' }).then(
    ({ status, headers }) =>
      [404, 410].includes(status) || headers.get('Content-Type')?.startsWith('text/html') === true,
    () => false,
  );

/**
 * A browser loads each part of the app when it is first needed, and an `import()` that fails takes the screen down. So
 * the bundler's loader is made to wait for the network and to try again; only a part that is gone makes it give up.
 */
export function loadPartsPatiently(): void {
  const bundler = globalThis as { __loadBundleAsync?: PartLoader };
  const load = bundler.__loadBundleAsync;
  if (!load) return;
  bundler.__loadBundleAsync = async (address) => {
    for (let attempt = 1; ; attempt += 1) {
      try {
        return await load(address);
      } catch (error) {
        const { request = address } = error as { request?: string };
        if (await isGone(request)) throw new PartGone();
        if (navigator.onLine && attempt >= ATTEMPTS) throw error;
        await nextChance(attempt);
      }
    }
  };
}
