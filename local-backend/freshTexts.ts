import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { getTranslationFile } from '@/core/texts/tables';
import { replaceTables } from './translation';

const folder = join(__dirname, '../core/texts');

let table = getTranslationFile;
let readAt = Date.now();

/**
 * Serves each change of the app's texts without a restart: the app prefers the served table to its own, and would
 * otherwise show the raw keys of texts written since the backend started.
 */
export function followTexts() {
  replaceTables((language) => {
    const files = readdirSync(folder, { recursive: true }).map((name) => join(folder, String(name)));
    const changedAt = Math.max(...files.map((file) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0));
    if (changedAt > readAt) {
      readAt = changedAt;
      readAgain();
    }
    return table(language);
  });
}

function readAgain() {
  for (const file of Object.keys(require.cache)) if (file.startsWith(folder)) delete require.cache[file];
  try {
    table = (require('@/core/texts/tables') as typeof import('@/core/texts/tables')).getTranslationFile;
  } catch {
    // The file is only half written. The next change loads it.
  }
}
