import { isFetchOk, parseFetchJson } from '@/core/reply';
import type { TranslationTable } from './tables';

/** The server's text table of a language; null when it has nothing newer (304). Raises on any failure. */
export async function fetchTable(baseUrl: string, language: string): Promise<TranslationTable | null> {
  const response = await fetch(`${baseUrl}/translation/${encodeURIComponent(language)}`, {
    redirect: 'follow',
    headers: {
      'Content-Type': 'application/json',
      Accept: '*/*',
      'Cache-Control': 'no-cache, no-store, must-revalidate',
      Pragma: 'no-cache',
      Expires: '0',
    },
  });
  if (!isFetchOk(response)) throw new Error(`The text table has status ${response.status}`);
  const table = await parseFetchJson<Record<string, unknown>>(response);
  if (table === null) return null;
  if (typeof table !== 'object' || Array.isArray(table)) throw new Error('The text table is no record');
  // Anything but a text, once it is stored, would take down every screen that shows its key.
  return Object.fromEntries(
    Object.entries(table).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  );
}
