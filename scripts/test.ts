/**
 * Everything that shows whether the tree is sound: types, lint, format, tests, and journeys in a real browser.
 * `npm test -- --changed` runs only the tests and journeys that ought to notice the changes since the last commit;
 * `--changed=main` takes those since that branch. Both leave out journeys that take over 20 s, and name them.
 */
import { execFileSync, execSync, spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { resolve } from 'node:path';
import { isJourney, isTest, touchedTests } from './touchedTests';

// An absolute path, as the browser's test runner resolves relative ones from its own folder.
const results = resolve('.local/results');
rmSync(results, { recursive: true, force: true });
mkdirSync(results, { recursive: true });

let passed = 0;
let failed = 0;

function run(title: string, command: string, environment: Record<string, string> = {}): boolean {
  const start = Date.now();
  console.log(`\n— ${title}`);
  const { status } = spawnSync(command, { shell: true, stdio: 'inherit', env: { ...process.env, ...environment } });
  console.log(`— ${title}: ${status === 0 ? 'sound' : 'FAILED'}, ${((Date.now() - start) / 1000).toFixed(1)} s`);
  return status === 0;
}

function check(title: string, command: string): void {
  if (run(title, command)) passed += 1;
  else failed += 1;
}

/** Counts what a test runner wrote down; a run that ended without its record is one failure. */
function runTests(title: string, command: string, record: string, count: (record: never) => [number, number]): void {
  const isSound = run(title, command, { PLAYWRIGHT_JSON_OUTPUT_NAME: record });
  const counts = existsSync(record) ? count(JSON.parse(readFileSync(record, 'utf8')) as never) : [0, 0];
  passed += counts[0];
  failed += Math.max(counts[1], isSound ? 0 : 1);
}

/** What the browser's test runner writes down of a file, or of a group in it. */
interface Suite {
  specs: { title: string; ok: boolean; tags: string[]; tests: { results: { duration: number }[] }[] }[];
  suites?: Suite[];
}

const untaggedLongJourneys = ({ specs, suites = [] }: Suite): string[] => [
  ...specs
    .filter(({ ok, tags, tests: [{ results: runs }] }) => ok && !tags.includes('long') && runs[0].duration > 20_000)
    .map(({ title }) => title),
  ...suites.flatMap(untaggedLongJourneys),
];

const since = process.argv
  .find((word) => word.startsWith('--changed'))
  ?.replace('--changed', '')
  .replace(/^=?$/, 'HEAD')
  .replace('=', '');
const git = (...words: string[]) => execFileSync('git', words, { encoding: 'utf8' });
const list = (...words: string[]) =>
  git(...words)
    .split('\n')
    .filter((file) => file && existsSync(file));
const files = list('ls-files', '-co', '--exclude-standard');
const all = files.filter(isTest);
let chosen = all;
if (since) {
  const changed = [...list('diff', '--name-only', since), ...list('ls-files', '-o', '--exclude-standard')];
  chosen = touchedTests(files, changed, (file) => git('diff', '-U0', since, '--', file));
}
const [journeys, tests] = [chosen.filter(isJourney), chosen.filter((file) => !isJourney(file))];
if (since)
  console.log(`The changes touch ${tests.length} test files and ${journeys.length} journeys, of ${all.length}.`);
/**
 * Names the chosen tests to their runner. When all are chosen no names are passed, as the command could be too long for
 * some systems.
 */
const only = (names: string[], option = '') => (chosen.length < all.length ? `${option} ${names.join(' ')}` : '');

check('Types', 'npx tsc');
check('Lint', 'npx oxlint --type-aware --deny-warnings');
check('Format', 'npx oxfmt --check .');
if (tests.length > 0) {
  runTests(
    'Tests',
    `npx jest --silent --json --outputFile=${results}/jest.json ${only(tests, '--runTestsByPath')}`,
    `${results}/jest.json`,
    (record: { numPassedTests: number; numFailedTests: number }) => [record.numPassedTests, record.numFailedTests],
  );
}
const playwright = `npx playwright test --config e2e/playwright.config.ts ${only(journeys)}`;
const listed = since && journeys.length > 0 ? execSync(`${playwright} --list`, { encoding: 'utf8' }) : '';
if (since ? listed.includes('[short]') : journeys.length > 0) {
  runTests(
    'Journeys in the browser',
    `${playwright} --reporter=list,json ${since ? '--project=short' : ''}`,
    `${results}/journeys.json`,
    ({ suites, stats }: { suites: Suite[]; stats: { expected: number; unexpected: number; flaky: number } }) => {
      const late = suites.flatMap(untaggedLongJourneys);
      if (late.length > 0) console.log('Tag with "@long" what takes over 20 s on an idle machine too:', late);
      return [stats.expected + stats.flaky, stats.unexpected];
    },
  );
}
const leftOut = listed.match(/(?<=\[long\] › ).*/g);
if (leftOut) console.log(`\nLeft out, as they take over 20 s:\n${leftOut.join('\n')}`);

console.log(`\n${passed} passed, ${failed} failed`);
process.exitCode = failed > 0 ? 1 : 0;
