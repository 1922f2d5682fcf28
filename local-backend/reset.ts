import { developmentPort, developmentFile } from './development';
import { removeDatabase } from './server/database';

/** Brings the sample data back to the start, whether the backend runs or not: `tsx local-backend/reset.ts`. */
async function main() {
  try {
    await fetch(`http://localhost:${developmentPort}/control/reset`, { method: 'POST' });
  } catch {
    removeDatabase(developmentFile);
  }
  process.stdout.write('The sample data is back at the start.\n');
}

void main();
