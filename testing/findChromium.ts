import { execFileSync } from 'node:child_process';
import chromium from '@sparticuz/chromium';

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
  return chromium.executablePath();
}
