/** The local backend with its sample business, and the app in the browser beside it. `--accounts` shows all accounts. */
import { spawn } from 'node:child_process';
import { setTimeout } from 'node:timers/promises';
import { parseArgs } from 'node:util';
import { endForFile, freePort, say } from '@/local-backend/development';
import { runForDevelopment } from '@/local-backend/runForDevelopment';
import { samplePassword, sampleSignIns } from '@/local-backend/sample/seed';
import { FileInUse } from '@/local-backend/server/holder';

/** After so long without a new line, Expo has finished its messages. */
const QUIET_MS = 1000;

const answers = (address: string) =>
  fetch(address).then(
    () => true,
    () => false,
  );

async function main() {
  const { accounts: showsAccounts = false } = parseArgs({ options: { accounts: { type: 'boolean' } } }).values;
  const backend = await runForDevelopment({ showsAccounts }).catch((error: unknown) => {
    if (!(error instanceof FileInUse)) endForFile(error);
    say(`${error.message} End it first.`);
    process.exit(1);
  });
  const port = await freePort(Number(process.env.PORT) || 8081);
  const address = `http://localhost:${port}`;

  // Only this machine is answered: a phone comes through its cable.
  const app = spawn('node_modules/.bin/expo', ['start', '--web', '--localhost', '--port', String(port)], {
    // With a terminal of its own it would show a code for phones, which can't open this app, and fail without a browser.
    stdio: ['ignore', 'pipe', 'inherit'],
    env: {
      EXPO_PUBLIC_API_HOST: backend.url,
      ...process.env,
      EXPO_PUBLIC_SHOWCASE: 'true',
      EXPO_NO_TELEMETRY: '1',
      // Else it looks for newer packages and tools, which the browser has no use for.
      EXPO_UNSTABLE_HEADLESS: '1',
    },
  });
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => app.kill());
  app.once('exit', (code) => void backend.close().then(() => process.exit(code ?? 0)));
  let saidAt = Date.now();
  app.stdout.on('data', (output: Buffer) => {
    saidAt = Date.now();
    process.stdout.write(output);
  });

  while (!(await answers(address)) || Date.now() - saidAt < QUIET_MS) await setTimeout(200);
  say(`Open the app at ${address}`);
  say(`Sign in as ${sampleSignIns[0].email} with the password ${samplePassword}. Codes appear here.`);
  if (!showsAccounts) say('All accounts, and numbers to try: npm start -- --accounts');
}

void main();
