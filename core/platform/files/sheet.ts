import type { Pause } from '@/core/pause';
import { zip } from './zip';

export type SheetCell = string | number | null;

/** Rows that are written before the app answers again. */
const ROWS_AT_ONCE = 250;

const XML = '<?xml version="1.0" encoding="UTF-8" standalone="yes"?>\n';
const OFFICE = 'http://schemas.openxmlformats.org';
const MAIN = `xmlns="${OFFICE}/spreadsheetml/2006/main"`;
const relation = (id: string, kind: string, target: string) =>
  `${XML}<Relationships xmlns="${OFFICE}/package/2006/relationships"><Relationship Id="${id}" ` +
  `Type="${OFFICE}/officeDocument/2006/relationships/${kind}" Target="${target}"/></Relationships>`;
const content = (kind: string) => `application/vnd.openxmlformats-officedocument.spreadsheetml.${kind}+xml`;

/** What a workbook of one sheet has beside it. */
const frame = {
  '[Content_Types].xml':
    `${XML}<Types xmlns="${OFFICE}/package/2006/content-types">` +
    '<Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/>' +
    `<Override PartName="/xl/workbook.xml" ContentType="${content('sheet.main')}"/>` +
    `<Override PartName="/xl/worksheets/sheet1.xml" ContentType="${content('worksheet')}"/></Types>`,
  '_rels/.rels': relation('rId1', 'officeDocument', 'xl/workbook.xml'),
  'xl/_rels/workbook.xml.rels': relation('rId1', 'worksheet', 'worksheets/sheet1.xml'),
  'xl/workbook.xml':
    `${XML}<workbook ${MAIN} xmlns:r="${OFFICE}/officeDocument/2006/relationships">` +
    `<bookViews><workbookView/></bookViews><sheets><sheet name="Sheet1" sheetId="1" r:id="rId1"/></sheets></workbook>`,
};

/** "A" for the first column, "AA" for the 27th. */
const columnName = (place: number): string =>
  (place < 26 ? '' : columnName(Math.floor(place / 26) - 1)) + String.fromCharCode(65 + (place % 26));

const marks: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

/** What begins with "=" stays a text. Signs that no XML may hold would make the whole file unreadable. */
const escaped = (text: string) =>
  // oxlint-disable-next-line no-control-regex
  text.replaceAll(/[&<>]/g, (mark) => marks[mark]).replaceAll(/[\0-\x08\x0b\x0c\x0e-\x1f\ufffe\uffff]/g, '');

function writeCell(cell: SheetCell, place: string): string {
  if (typeof cell === 'number') return `<c r="${place}"><v>${cell}</v></c>`;
  return cell ? `<c r="${place}" t="inlineStr"><is><t xml:space="preserve">${escaped(cell)}</t></is></c>` : '';
}

/** One sheet in the xlsx format. */
export async function writeSheet(
  rows: readonly SheetCell[][],
  isRtl: boolean,
  pause: Pause,
): Promise<Uint8Array<ArrayBuffer>> {
  const parts = [
    `${XML}<worksheet ${MAIN}><sheetViews><sheetView ${isRtl ? 'rightToLeft="1" ' : ''}workbookViewId="0"/></sheetViews>`,
    '<sheetData>',
  ];
  for (const [index, row] of rows.entries()) {
    const cells = row.map((cell, column) => writeCell(cell, `${columnName(column)}${index + 1}`));
    parts.push(`<row r="${index + 1}">${cells.join('')}</row>`);
    if (index % ROWS_AT_ONCE === ROWS_AT_ONCE - 1) await pause(index / rows.length);
  }
  parts.push('</sheetData></worksheet>');
  return zip({ ...frame, 'xl/worksheets/sheet1.xml': parts.join('') });
}
