/**
 * Everything that shows whether the tree is sound: types, lint, format, tests, and journeys in a real browser.
 * `npm test -- --changed` runs only the tests and journeys that ought to notice the changes since the last commit;
 * `--changed=main` takes those since that branch. Both leave out journeys that take over 20 s, and name them.
 * `npm test -- invoices` runs those with this word in their path.
 */
import { execFileSync, execSync, spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { relative, resolve } from 'node:path';
import { isJourney, isTest, touchedTests } from './touchedTests';

// An absolute path, as the browser's test runner resolves relative ones from its own folder.
const results = resolve('.local/results');
rmSync(results, { recursive: true, force: true });
mkdirSync(results, { recursive: true });

let passed = 0;
/** The names of what failed, which stand at the end again. */
const failures: string[] = [];

function run(title: string, command: string, environment: Record<string, string> = {}): boolean {
  const start = Date.now();
  console.log(`\n— ${title}`);
  const { status } = spawnSync(command, { shell: true, stdio: 'inherit', env: { ...process.env, ...environment } });
  console.log(`— ${title}: ${status === 0 ? 'sound' : 'FAILED'}, ${((Date.now() - start) / 1000).toFixed(1)} s`);
  return status === 0;
}

function check(title: string, command: string): void {
  if (run(title, command)) passed += 1;
  else failures.push(title);
}

interface Outcome {
  passed: number;
  failures: string[];
}

/** Reads what a test runner wrote down; a run that ended without its record is one failure. */
function runTests(title: string, command: string, record: string, read: (record: never) => Outcome): void {
  const isSound = run(title, command, { PLAYWRIGHT_JSON_OUTPUT_NAME: record });
  const outcome = existsSync(record)
    ? read(JSON.parse(readFileSync(record, 'utf8')) as never)
    : { passed: 0, failures: [] };
  passed += outcome.passed;
  failures.push(...(isSound || outcome.failures.length > 0 ? outcome.failures : [title]));
}

/** What Jest writes down. A file that couldn't run has no tests. */
interface TestRecord {
  numPassedTests: number;
  testResults: { name: string; status: string; assertionResults: { status: string; fullName: string }[] }[];
}

const failedTests = ({ testResults }: TestRecord) =>
  testResults
    .filter(({ status }) => status === 'failed')
    .flatMap(({ name, assertionResults }) => {
      const file = relative('.', name);
      const failed = assertionResults.filter(({ status }) => status === 'failed');
      return failed.length > 0 ? failed.map(({ fullName }) => `${file}: ${fullName}`) : [file];
    });

/** What the browser's test runner writes down of a file, or of a group in it. */
interface Suite {
  specs: { title: string; file: string; ok: boolean; tags: string[]; tests: { results: { duration: number }[] }[] }[];
  suites?: Suite[];
}

const specsOf = ({ specs, suites = [] }: Suite): Suite['specs'] => [...specs, ...suites.flatMap(specsOf)];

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
const paths = process.argv.slice(2).filter((word) => !word.startsWith('--'));
if (paths.length > 0) chosen = chosen.filter((file) => paths.some((path) => file.includes(path)));
if (paths.length > 0 && chosen.length === 0 && !since) {
  console.log(`No test has “${paths.join('” or “')}” in its path.`);
  process.exit(1);
}
const [journeys, tests] = [chosen.filter(isJourney), chosen.filter((file) => !isJourney(file))];
if (chosen.length < all.length)
  console.log(`Chosen: ${tests.length} test files and ${journeys.length} journeys, of ${all.length}.`);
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
    `npx jest --silent --reporters=./testing/jestReporter.js --json --outputFile=${results}/jest.json ${only(tests, '--runTestsByPath')}`,
    `${results}/jest.json`,
    (record: TestRecord) => ({ passed: record.numPassedTests, failures: failedTests(record) }),
  );
}
const playwright = `npx playwright test --config e2e/playwright.config.ts ${only(journeys)}`;
const listed = since && journeys.length > 0 ? execSync(`${playwright} --list`, { encoding: 'utf8' }) : '';
if (since ? listed.includes('[short]') : journeys.length > 0) {
  runTests(
    'Journeys in the browser',
    `${playwright} --reporter=dot,json ${since ? '--project=short' : ''}`,
    `${results}/journeys.json`,
    ({ suites }: { suites: Suite[] }) => {
      const specs = suites.flatMap(specsOf);
      const sound = specs.filter(({ ok }) => ok);
      const late = sound.filter(
        ({ tags, tests: [{ results: runs }] }) => !tags.includes('long') && runs[0].duration > 20_000,
      );
      if (late.length > 0) {
        console.log(
          'Tag with "@long" what takes over 20 s on an idle machine too:',
          late.map(({ title }) => title),
        );
      }
      return {
        passed: sound.length,
        failures: specs.filter(({ ok }) => !ok).map(({ file, title }) => `e2e/${file}: ${title}`),
      };
    },
  );
}
const leftOut = listed.match(/(?<=\[long\] › ).*/g);
if (leftOut) console.log(`\nLeft out, as they take over 20 s:\n${leftOut.join('\n')}`);

if (failures.length > 0) console.log(`\nFailed:\n${failures.join('\n')}`);
console.log(`\n${passed} passed, ${failures.length} failed`);
process.exitCode = failures.length > 0 ? 1 : 0;
