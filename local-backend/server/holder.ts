import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import Database from 'libsql';

/** Another backend works with the file. */
export class FileInUse extends Error {
  constructor(
    file: string,
    readonly url: string,
    holder: string,
  ) {
    super(`The local backend at ${url} (process ${holder}) works with ${file}.`);
  }
}

/**
 * Keeps other backends from a file, as two would give the same numbers twice, and returns what lets go of it. The system
 * lets go of it too, however this process ends.
 */
export function holdFile(file: string, url: string): () => void {
  mkdirSync(dirname(file), { recursive: true });
  const holder = `${file}.holder`;
  const lock = new Database(`${file}.lock`);
  try {
    lock.exec('BEGIN IMMEDIATE');
  } catch (error) {
    lock.close();
    if ((error as { code?: string }).code !== 'SQLITE_BUSY') throw error;
    const [address, id] = readFileSync(holder, 'utf8').split(' ');
    throw new FileInUse(file, address, id);
  }
  writeFileSync(holder, `${url} ${process.pid}`);
  return () => {
    lock.exec('ROLLBACK');
    lock.close();
  };
}
