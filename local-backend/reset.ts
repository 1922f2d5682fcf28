import { rmSync } from 'node:fs';
import { developmentPort, developmentSnapshot } from './development';

/** Brings the sample data back to the start, whether the backend runs or not: `tsx local-backend/reset.ts`. */
async function main() {
  try {
    await fetch(`http://localhost:${developmentPort}/control/reset`, { method: 'POST' });
  } catch {
    rmSync(developmentSnapshot, { force: true });
  }
  process.stdout.write('The sample data is back at the start.\n');
}

void main();
