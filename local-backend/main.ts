import { runForDevelopment } from './runForDevelopment';

/** The backend alone, for the app on a phone: `tsx local-backend/main.ts`. */
async function main() {
  const backend = await runForDevelopment({ showsAccounts: true });
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.once(signal, () => void backend.close().then(() => process.exit(0)));
  }
}

void main();
