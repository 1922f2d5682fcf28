import { parseArgs } from 'node:util';
import { developmentFile, endForFile, say } from './development';
import { FileInUse } from './server/holder';
import { startBackend, type Backend } from './startBackend';

type Made = ReturnType<Backend['reset']>;

/**
 * Brings the sample data back to the start, whether the backend runs or not: `tsx local-backend/reset.ts`. With
 * `--large`, the coffee shop has 5,000 customers, 5,000 items, and 20,000 invoices in its books.
 */
async function main() {
  const { large: isLarge = false } = parseArgs({ options: { large: { type: 'boolean' } } }).values;
  const { businesses, customers, items, invoices } = await reset(isLarge);
  say(
    `The sample data is back at the start: ${businesses} businesses with ${customers} customers, ${items} items and ${invoices} invoices.`,
  );
}

/** A running backend does it itself: it wouldn't notice a change of its file. */
async function reset(isLarge: boolean): Promise<Made> {
  try {
    const backend = await startBackend({ file: developmentFile });
    const made = backend.reset({ isLarge });
    await backend.close();
    return made;
  } catch (error) {
    if (!(error instanceof FileInUse)) endForFile(error);
    const response = await fetch(`${error.url}/control/reset`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ isLarge }),
    });
    if (!response.ok) throw new Error(`${error.message} It can't reset it: ${await response.text()}`, { cause: error });
    return (await response.json()) as Made;
  }
}

void main();
