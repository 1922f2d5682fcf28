import { waitAtMost } from '@/core/waitAtMost';
import type { PickedFile } from './fileForm';

interface KeptFile {
  list: string;
  /** The address at which the page had the file that kept it. */
  uri: string;
  content: Blob;
}

/** All drafts together. Their pictures are small, so that this is never reached by writing invoices. */
const MOST_BYTES = 50 * 1024 * 1024;

/** Some browsers never answer. */
const PATIENCE_MS = 3000;

/** At which address of this page a file lies, by the address under which it is kept. */
const addresses = new Map<string, string>();

const answerOf = <R>(request: IDBRequest<R>) =>
  new Promise<R>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error ?? new Error('no answer'));
  });

async function openFiles(mode: IDBTransactionMode): Promise<IDBObjectStore> {
  const request = indexedDB.open('pelora-draft-files');
  request.onupgradeneeded = () => request.result.createObjectStore('files', { keyPath: ['list', 'uri'] });
  await waitAtMost(PATIENCE_MS, answerOf(request));
  // Raises while there is no answer.
  const database = request.result;
  const files = database.transaction('files', mode).objectStore('files');
  // It closes after what was begun.
  database.close();
  return files;
}

const isDone = ({ transaction }: IDBObjectStore) =>
  new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error ?? new Error('not written'));
  });

/** Keeps copies of files that a list of drafts names: their addresses end with the page. */
export async function keepFiles(list: string, files: readonly PickedFile[]): Promise<void> {
  for (const { uri } of files) addresses.set(uri, uri);
  const kept = await answerOf<KeptFile[]>((await openFiles('readonly')).getAll());
  const missing = files.filter(({ uri }) => !kept.some((file) => file.list === list && file.uri === uri));
  if (!missing.length) return;
  const added = await Promise.all(
    missing.map(async ({ uri }): Promise<KeptFile> => ({ list, uri, content: await (await fetch(uri)).blob() })),
  );
  const bytes = [...kept, ...added].reduce((sum, { content }) => sum + content.size, 0);
  if (bytes > MOST_BYTES) throw new Error('too many files');
  const store = await openFiles('readwrite');
  for (const file of added) store.put(file);
  await isDone(store);
}

/** Deletes the copies that a list of drafts has kept, but for these files. */
export async function forgetOtherFiles(list: string, files: readonly PickedFile[]): Promise<void> {
  const store = await openFiles('readwrite');
  const done = isDone(store);
  // An array follows every text.
  const keys = await answerOf(store.getAllKeys(IDBKeyRange.bound([list], [list, []])));
  for (const key of keys) if (!files.some(({ uri }) => uri === (key as string[])[1])) store.delete(key);
  await done;
}

/** The files of a draft at addresses that this page can read. One that wasn't kept stays where it was. */
export async function findFiles(list: string, files: PickedFile[]): Promise<PickedFile[]> {
  for (const { uri } of files) {
    if (addresses.has(uri)) continue;
    const kept = await answerOf<KeptFile | undefined>((await openFiles('readonly')).get([list, uri]));
    if (kept) addresses.set(uri, URL.createObjectURL(kept.content));
  }
  return files.map((file) => ({ ...file, uri: addresses.get(file.uri) ?? file.uri }));
}
