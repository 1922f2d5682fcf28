import { writeBase64File } from './files';
import { writeSheet, type SheetCell } from './sheet';

/**
 * Writes the rows, the first of which holds the headings, as a spreadsheet, and gives the file's local address. The
 * library is known to be unsafe for reading what others have written: it must only write.
 */
export async function writeSpreadsheet(rows: SheetCell[][], name: string, isRtl: boolean): Promise<string> {
  const content = writeSheet(await import('xlsx/dist/xlsx.mini.min.js'), rows, isRtl);
  return writeBase64File(content, name, 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet');
}
