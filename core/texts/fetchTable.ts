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
  const table = await parseFetchJson<TranslationTable>(response);
  if (table !== null && (typeof table !== 'object' || Array.isArray(table)))
    throw new Error('The text table is no record');
  return table;
}
