import { readdirSync, readFileSync } from 'node:fs';
import { reachedFrom } from './reachedFiles';

const codeIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .map((name) => `${folder}/${name.replaceAll('\\', '/')}`)
    .filter((file) => /(?<!\.test|\.d)\.tsx?$/.test(file));

test('the app or its local backend needs every file of an area; what nothing opens lies in showcase/parked', () => {
  const reached = reachedFrom(['app/entry.ts', 'local-backend/main.ts'], {
    follow: (file) => !file.startsWith('showcase/'),
  });
  const files = ['core', 'session', 'features'].flatMap(codeIn);
  expect(files.filter((file) => !reached.has(file))).toEqual([]);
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
