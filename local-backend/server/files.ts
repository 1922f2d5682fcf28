import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { extname, join } from 'node:path';
import { collection, newId } from './records';
import { refuse } from './router';

interface StoredFile {
  _id: string;
  /** The file's name on this server: its id and an extension. */
  name: string;
  type: string;
}

export const storedFiles = collection<StoredFile>('files');

let folder = '';

/** Stored files lie in `path`, or for as long as the backend runs in a folder of their own. */
export function openFileFolder(path?: string) {
  if (path) mkdirSync(path, { recursive: true });
  folder = path ?? mkdtempSync(join(tmpdir(), 'pelora-files-'));
}

export function removeStoredFiles() {
  for (const { name } of storedFiles) rmSync(join(folder, name), { force: true });
}

export const removeFileFolder = () => rmSync(folder, { recursive: true, force: true });

export async function storeFile(file: File | undefined): Promise<StoredFile> {
  if (!file?.size) refuse('SERVER_FILE_MISSING');
  const _id = newId();
  const extension = /^\.[a-z0-9]{1,5}$/i.test(extname(file.name)) ? extname(file.name).toLowerCase() : '';
  const stored = { _id, name: `${_id}${extension}`, type: file.type || 'application/octet-stream' };
  writeFileSync(join(folder, stored.name), Buffer.from(await file.arrayBuffer()));
  storedFiles.push(stored);
  return stored;
}

/** The path at which a stored file is shown. */
export function filePath(id: string): string {
  const stored = storedFiles.find(({ _id }) => _id === id);
  if (!stored) refuse('SERVER_FILE_MISSING', 404);
  return `/files/${stored.name}`;
}

export function readStoredFile(name: string): { type: string; content: Buffer } | undefined {
  const stored = storedFiles.find((file) => file.name === name);
  return stored && { type: stored.type, content: readFileSync(join(folder, stored.name)) };
}
