/** What the lint rules know of the whole tree. */
const { existsSync, readdirSync, readFileSync } = require('node:fs');
const path = require('node:path');

const root = path.dirname(__dirname);
const codeOf = (file) => readFileSync(path.join(root, file), 'utf8');

/** The file that an import means, from the root; nothing for a package. */
function fileOf(importer, address, endings = ['.web.tsx', '.web.ts', '.tsx', '.ts']) {
  const target = address.startsWith('@/')
    ? address.slice(2)
    : address.startsWith('.')
      ? path.posix.join(path.posix.dirname(importer), address)
      : undefined;
  const ending = target && endings.find((end) => existsSync(path.join(root, target + end)));
  return ending && target + ending;
}

/** What code imports before it runs itself: matches with the address. */
const importsIn = (code) => code.matchAll(/^(?:import|export)\s(?!type\b)(?:[^;']*?\sfrom\s)?'([^']+)'/gm);

/**
 * What the start can show: all that the entry leads to, except by `lazyScreen`, which waits for the texts of the areas.
 */
function readFirstFiles() {
  const files = new Set(['app/entry.ts']);
  for (const file of files) {
    const code = codeOf(file);
    const soon = code.matchAll(/(?<!lazyScreen\([^;]{0,60})\b(?:import|require)\('([^']+)'\)/g);
    for (const [, address] of [...importsIn(code), ...soon]) {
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
    for (const [, key] of codeOf(file).matchAll(/^ {2}'?([\w-]+)'?: \{/gm))
      keys.set(key, [...(keys.get(key) ?? []), file]);
  }
  return keys;
}

/**
 * The shortest way by which the local backend comes to a package that only phones and browsers can run: each file, and the
 * address that it imports. Empty if there is none.
 */
function findWayToPhone() {
  const ways = new Map([['local-backend/runForDevelopment.ts', []]]);
  for (const [file, way] of ways) {
    for (const [, address] of importsIn(codeOf(file))) {
      const longer = [...way, { file, address }];
      if (/^@?(expo|react-native|react-navigation)\b/.test(address)) return longer;
      const target = fileOf(file, address, ['.ts', '.tsx']);
      if (target && !ways.has(target)) ways.set(target, longer);
    }
  }
  return [];
}

const once = (read) => {
  let value;
  return () => (value ??= read());
};

module.exports = { firstFiles: once(readFirstFiles), textKeys: once(readTextKeys), wayToPhone: once(findWayToPhone) };
