import type * as Library from 'xlsx';

export type SheetCell = string | number | null;

/** One sheet in the xlsx format, as base64 text. What begins with "=" stays a text. */
export function writeSheet(
  { utils, write }: Pick<typeof Library, 'utils' | 'write'>,
  rows: SheetCell[][],
  isRtl = false,
) {
  const book = utils.book_new();
  utils.book_append_sheet(book, utils.aoa_to_sheet(rows), 'Sheet1');
  book.Workbook = { Views: [{ RTL: isRtl }] };
  return write(book, { type: 'base64', bookType: 'xlsx', compression: true }) as string;
}
