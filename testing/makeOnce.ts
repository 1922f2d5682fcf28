import { existsSync, mkdirSync, renameSync, rmSync, statSync } from 'node:fs';
import { dirname } from 'node:path';

const LOCK_LASTS_MS = 5 * 60_000;

/**
 * Makes a folder that isn't there yet. However many processes ask for it at once, one of them makes it, and it has its
 * name only once it is whole.
 */
export async function makeOnce(folder: string, make: (unfinished: string) => void): Promise<void> {
  mkdirSync(dirname(folder), { recursive: true });
  while (!existsSync(folder)) {
    if (!takeLock(`${folder}.lock`)) {
      await new Promise((done) => setTimeout(done, 300));
      continue;
    }
    try {
      const unfinished = `${folder}.new`;
      rmSync(unfinished, { recursive: true, force: true });
      mkdirSync(unfinished);
      make(unfinished);
      renameSync(unfinished, folder);
    } finally {
      rmSync(`${folder}.lock`, { recursive: true, force: true });
    }
  }
}

/** Creating the folder takes the lock. A lock that was left behind expires after a while. */
function takeLock(lock: string): boolean {
  if (ageOf(lock) > LOCK_LASTS_MS) rmSync(lock, { recursive: true, force: true });
  try {
    mkdirSync(lock);
    return true;
  } catch {
    return false;
  }
}

export const ageOf = (path: string) => Date.now() - (statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? Date.now());
