import { execFileSync } from 'node:child_process';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { makeOnce } from './makeOnce';

/** Gives the pages a camera and a microphone without a device, and without a question to the user. */
export const shamCamera = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'];

/** The Chromium to drive: the one of the setting, else the one on PATH, else the one that npm installed. */
export async function findChromium(): Promise<string> {
  if (process.env.PELORA_CHROMIUM) return process.env.PELORA_CHROMIUM;
  for (const name of ['chromium', 'google-chrome']) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).trim();
    } catch {
      // Not on PATH.
    }
  }
  // The package unpacks Chromium into the temporary folder, and would start it before another process has finished
  // unpacking.
  const folder = join(tmpdir(), 'pelora-chromium');
  await makeOnce(folder, (unfinished) => {
    const unpack = "import('@sparticuz/chromium').then(({ default: chromium }) => chromium.executablePath())";
    execFileSync(process.execPath, ['-e', unpack], { cwd: __dirname, env: { ...process.env, TMPDIR: unfinished } });
  });
  return join(folder, 'chromium');
}
