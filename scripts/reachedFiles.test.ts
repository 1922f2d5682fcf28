import { readdirSync, readFileSync } from 'node:fs';
import { importsOf, reachedFrom } from './reachedFiles';

const codeIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .map((name) => `${folder}/${name.replaceAll('\\', '/')}`)
    .filter((file) => /(?<!\.test|\.d)\.tsx?$/.test(file));

test('the app or its local backend needs every file of an area; what nothing opens lies in showcase/parked', () => {
  const reached = reachedFrom(['app/entry.ts', 'local-backend/runForDevelopment.ts'], {
    follow: (file) => !file.startsWith('showcase/'),
  });
  const files = ['core', 'session', 'ui', 'features'].flatMap(codeIn);
  expect(files.filter((file) => !reached.has(file))).toEqual([]);
});

test('something beside tests needs every export; what only others may ask for lies in showcase/parked', () => {
  const wordsOf = (file: string): string[] => readFileSync(file, 'utf8').match(/\w+/g) ?? [];
  const folders = ['core', 'session', 'ui', 'features', 'local-backend'];
  const askedOf = new Map<string, Set<string>>();
  for (const file of [...folders, 'api', 'showcase', 'app', 'testing', 'e2e', 'scripts'].flatMap(codeIn)) {
    const words = wordsOf(file);
    const { run, types } = importsOf(file);
    for (const target of [...run, ...types]) {
      const asked = askedOf.get(target) ?? new Set();
      words.forEach((word) => asked.add(word));
      askedOf.set(target, asked);
    }
  }
  const unneeded = folders.flatMap(codeIn).flatMap((file) => {
    const words = wordsOf(file);
    const isNeeded = (name: string) => askedOf.get(file)?.has(name) || words.indexOf(name) < words.lastIndexOf(name);
    const exported = readFileSync(file, 'utf8').matchAll(
      /^export (?:async )?(?:const|function|class|interface|type) (\w+)/gm,
    );
    return [...exported].filter(([, name]) => !isNeeded(name)).map(([, name]) => `${name} of ${file}`);
  });
  expect(unneeded).toEqual([]);
});

test('the local backend answers by every family of routes', () => {
  const reached = reachedFrom(['local-backend/routes.ts']);
  const families = codeIn('local-backend').filter((file) => readFileSync(file, 'utf8').includes(': Answers<'));
  expect(families.length).toBeGreaterThan(40);
  expect(families.filter((file) => !reached.has(file))).toEqual([]);
});

test('every parked component can be looked at in the showcase', () => {
  const shown = reachedFrom(['showcase/ShowcaseApp.tsx']);
  const components = codeIn('showcase/parked').filter((file) => file.endsWith('.tsx'));
  expect(components.filter((file) => !shown.has(file))).toEqual([]);
});
