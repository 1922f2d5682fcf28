import type { Pause } from '@/core/pause';
import { A4, type PageSize } from './paper';

/** Prints an HTML document to a PDF file, on as many pages as it takes, and gives the file's local address. */
export async function printPdf(
  html: string,
  { width, height }: PageSize = A4,
  // The system prints without blocking the app, and reports no progress.
  _pause?: Pause,
): Promise<string> {
  const { printToFileAsync } = await import('expo-print');
  return (await printToFileAsync({ html, width, height })).uri;
}
