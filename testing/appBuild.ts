import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, rmSync, statSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { ageOf, makeOnce } from './makeOnce';

/** Stands in the scripts where the address of each run's own backend belongs. */
export const BACKEND_PLACEHOLDER = 'http://journey-backend.invalid';

const root = resolve(__dirname, '..');
const builds = join(root, 'dist/builds');
/** What the build depends on. */
const sources = ['api', 'app', 'assets', 'core', 'features', 'public', 'session', 'showcase', 'ui', '*.*'];
const KEPT_MS = 60 * 60_000;

/**
 * The folder with the app for the browser as its sources stand now: built if they have changed since it was last asked
 * for. Several may ask at once. With the showcase, every component can be looked at in it at `#showcase`.
 */
export async function buildApp({ withShowcase = true } = {}): Promise<string> {
  const build = join(builds, `${withShowcase ? 'showcase' : 'plain'}-${stateOfSources()}`);
  await makeOnce(build, (unfinished) => {
    process.stdout.write('Building the app …\n');
    exportApp(root, unfinished, withShowcase);
  });
  forgetOldBuilds(build);
  return build;
}

export function exportApp(from: string, to: string, withShowcase = false): void {
  try {
    execFileSync('npx', ['expo', 'export', '--platform', 'web', '--output-dir', to], {
      cwd: from,
      stdio: 'pipe',
      encoding: 'utf8',
      env: {
        ...process.env,
        CI: '1',
        EXPO_OFFLINE: '1',
        EXPO_NO_TELEMETRY: '1',
        EXPO_PUBLIC_API_HOST: BACKEND_PLACEHOLDER,
        EXPO_PUBLIC_SHOWCASE: String(withShowcase),
      },
    });
  } catch (error) {
    const { stdout = '', stderr = '' } = error as { stdout?: string; stderr?: string };
    throw new Error(`The app could not be built.\n${stdout.slice(-2000)}\n${stderr.slice(-4000)}`, { cause: error });
  }
}

function stateOfSources(): string {
  const files = execFileSync('git', ['ls-files', '-co', '--exclude-standard', '--deduplicate', '--', ...sources], {
    cwd: root,
    encoding: 'utf8',
    maxBuffer: 1e8,
  });
  const state = createHash('sha256');
  // Settings are built in: an app that begins in English isn't the usual one.
  for (const name of Object.keys(process.env).sort()) {
    if (name.startsWith('EXPO_PUBLIC_')) state.update(`${name}=${process.env[name]}\n`);
  }
  for (const file of files.split('\n')) {
    if (!file || /\.test\.tsx?$/.test(file) || !existsSync(join(root, file))) continue;
    const { mtimeMs, size } = statSync(join(root, file));
    state.update(`${file} ${mtimeMs} ${size}\n`);
  }
  return state.digest('hex').slice(0, 12);
}

function forgetOldBuilds(current: string): void {
  for (const name of readdirSync(builds)) {
    const build = join(builds, name);
    if (build !== current && ageOf(build) > KEPT_MS) rmSync(build, { recursive: true, force: true });
  }
}
