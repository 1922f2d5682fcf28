const { existsSync, readdirSync, readFileSync } = require('node:fs');
const path = require('node:path');

const root = path.dirname(__dirname);
const endings = ['.web.tsx', '.web.ts', '.tsx', '.ts'];

/** The file that an import means, from the root; nothing for a package. */
function fileOf(importer, address) {
  const target = address.startsWith('@/')
    ? address.slice(2)
    : address.startsWith('.')
      ? path.posix.join(path.posix.dirname(importer), address)
      : undefined;
  const ending = target && endings.find((end) => existsSync(path.join(root, target + end)));
  return ending && target + ending;
}

/**
 * What the start can show: all that the entry leads to, except by `lazyScreen`, which waits for the texts of the areas.
 */
function readFirstFiles() {
  const files = new Set(['app/entry.ts']);
  for (const file of files) {
    const text = readFileSync(path.join(root, file), 'utf8');
    const now = text.matchAll(/^(?:import|export)\s(?!type\b)(?:[^;']*?\sfrom\s)?'([^']+)'/gm);
    const soon = text.matchAll(/(?<!lazyScreen\([^;]{0,60})\b(?:import|require)\('([^']+)'\)/g);
    for (const [, address] of [...now, ...soon]) {
      const target = fileOf(file, address);
      if (target && !target.startsWith('showcase/')) files.add(target);
    }
  }
  return files;
}

/** Each key of the text tables with the files that hold it. */
function readTextKeys() {
  const keys = new Map();
  for (const name of readdirSync(path.join(root, 'core/texts'), { recursive: true })) {
    const file = `core/texts/${name.replaceAll('\\', '/')}`;
    if (!file.endsWith('.ts')) continue;
    for (const [, key] of readFileSync(path.join(root, file), 'utf8').matchAll(/^ {2}'?([\w-]+)'?: \{/gm))
      keys.set(key, [...(keys.get(key) ?? []), file]);
  }
  return keys;
}

const once = (read) => {
  let value;
  return () => (value ??= read());
};

module.exports = { firstFiles: once(readFirstFiles), textKeys: once(readTextKeys) };
