import { parseArgs } from 'node:util';
import { developmentPort, developmentFile } from './development';
import { removeDatabase } from './server/database';
import { startBackend } from './startBackend';

/**
 * Brings the sample data back to the start, whether the backend runs or not: `tsx local-backend/reset.ts`. With
 * `--large`, the coffee shop has 5,000 customers, 5,000 items, and 20,000 invoices in its books.
 */
async function main() {
  const { large: isLarge = false } = parseArgs({ options: { large: { type: 'boolean' } } }).values;
  try {
    await fetch(`http://localhost:${developmentPort}/control/reset`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ isLarge }),
    });
  } catch {
    removeDatabase(developmentFile);
    if (isLarge) {
      const backend = await startBackend({ file: developmentFile });
      backend.reset({ isLarge });
      await backend.close();
    }
  }
  process.stdout.write('The sample data is back at the start.\n');
}

void main();
