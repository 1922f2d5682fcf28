import { statSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { say } from './development';
import type { serve } from './serve';

const CHECK_MS = 1000;
const ANSWERING_MS = 200;

const root = resolve(__dirname, '..');
const packages = join(root, 'node_modules');
/** `freshTexts.ts` reads these anew, which needs no start. */
const texts = join(root, 'core/texts');

const loadedFiles = () =>
  Object.keys(require.cache).filter((file) => file.startsWith(root) && !file.startsWith(packages));

const newestOf = (files: string[]) =>
  Math.max(
    ...files
      .filter((file) => !file.startsWith(texts))
      .map((file) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0),
  );

/**
 * Runs the local backend, and starts it anew with its records as soon as its code has changed: the app shows a change at
 * once, and would else send what the backend doesn't know yet.
 */
export async function serveFresh(port: number) {
  const load = () => (require('./serve') as { serve: typeof serve }).serve;
  let backend: Awaited<ReturnType<typeof serve>> | undefined = await load()(port);
  const { url } = backend;
  let loadedAt = Date.now();
  /** Also those that failed to load. */
  let files = loadedFiles();

  const startAnew = async () => {
    for (const file of loadedFiles()) delete require.cache[file];
    loadedAt = Date.now();
    const serveNew = load();
    files = loadedFiles();
    // The app asks for its texts in the same moment, and would go on with those of another branch: what has come in while the code
    // was loading is answered first.
    await setTimeout(ANSWERING_MS);
    await backend?.close();
    backend = undefined;
    backend = await serveNew(port);
    say('The local backend has started anew, as its code has changed.');
  };
  let isStarting = false;
  const timer = setInterval(() => {
    if (isStarting || newestOf(files) <= loadedAt) return;
    isStarting = true;
    startAnew()
      // The file may be half written. The next change is tried again.
      .catch((error: unknown) => say(`The local backend can't start with its new code: ${String(error)}`))
      .finally(() => (isStarting = false));
  }, CHECK_MS);
  return {
    url,
    async close() {
      clearInterval(timer);
      await backend?.close();
    },
  };
}
