import { A4, type PageSize } from './paper';

/** Prints an HTML document to a PDF file and gives its local address; nothing where the browser has printed it. */
export async function printPdf(html: string, { width, height }: PageSize = A4): Promise<string | undefined> {
  const { printToFileAsync } = await import('expo-print');
  return (await printToFileAsync({ html, width, height })).uri;
}
