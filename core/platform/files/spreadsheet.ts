import { writeBase64File } from './files';

export type SheetCell = string | number | null;

/** One sheet in the xlsx format, as base64 text. What begins with "=" stays a text. */
export async function toSpreadsheet(rows: SheetCell[][], isRtl = false): Promise<string> {
  // The library is known to be unsafe for reading foreign files. Here it only writes.
  const { utils, write } = await import('xlsx/dist/xlsx.mini.min.js');
  const book = utils.book_new();
  utils.book_append_sheet(book, utils.aoa_to_sheet(rows), 'Sheet1');
  book.Workbook = { Views: [{ RTL: isRtl }] };
  return write(book, { type: 'base64', bookType: 'xlsx', compression: true }) as string;
}

/** Writes the rows, the first of which holds the headings, and gives the file's local address. */
export const writeSpreadsheet = async (rows: SheetCell[][], name: string, isRtl?: boolean): Promise<string> =>
  writeBase64File(
    await toSpreadsheet(rows, isRtl),
    name,
    'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  );
