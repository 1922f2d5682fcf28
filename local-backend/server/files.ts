import { extname } from 'node:path';
import { isTooLarge } from '@/core/platform/files/largestFile';
import { findFileContent, saveFileContent } from './database';
import { collection, newId, type Kept } from './records';
import { refuse } from './refusal';

/** A file as it came with a request. */
export interface UploadedFile {
  name: string;
  type: string;
  content: Buffer;
}

interface StoredFile {
  _id: string;
  /** The file's name on this server: its id and an extension. */
  name: string;
  type: string;
  /** The user whose identity papers it belongs to. It has no address then, and nobody else can refer to it. */
  ownerId?: string;
}

export const storedFiles = collection<StoredFile>('files');

/** Keeps a file beside the records, so that it goes when the request is refused. */
export function storeFile(file: UploadedFile | undefined, ownerId?: string): Kept<StoredFile> {
  if (!file?.content.length) refuse('SERVER_FILE_MISSING');
  if (isTooLarge(file.content.length)) refuse('FILE_TOO_LARGE', 413);
  const _id = newId();
  const extension = /^\.[a-z0-9]{1,5}$/i.test(extname(file.name)) ? extname(file.name).toLowerCase() : '';
  saveFileContent(_id, file.content);
  return storedFiles.put({ _id, name: `${_id}${extension}`, type: file.type || 'application/octet-stream', ownerId });
}

/** Keeps a file that the backend itself has written. */
export const storeText = (name: string, type: string, content: string) =>
  storeFile({ name, type, content: Buffer.from(content) });

/** A stored file that has an address. */
export function openFile(id: string | undefined): Kept<StoredFile> | undefined {
  const stored = storedFiles.get(id);
  return stored?.ownerId ? undefined : stored;
}

/** The path at which a stored file is shown. */
export function filePath(id: string): string {
  const stored = openFile(id) ?? refuse('SERVER_FILE_MISSING', 404);
  return `/files/${stored.name}`;
}

/** A browser shows pictures and PDF files. What it would run, such as somebody's HTML file or SVG drawing, it only saves. */
const isShown = (type: string) => /^(image\/[\w.-]+|application\/pdf)$/.test(type);

/** A file by its name, or by its id alone, as records refer to it. */
export function readStoredFile(name: string) {
  const stored = openFile(name.split('.')[0]);
  const content = stored && [stored.name, stored._id].includes(name) && findFileContent(stored._id);
  if (!content) return undefined;
  const { type } = stored;
  return { type, content, headers: { 'Content-Disposition': isShown(type) ? 'inline' : 'attachment' } };
}
