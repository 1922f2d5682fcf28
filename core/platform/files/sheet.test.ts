import * as library from 'xlsx/dist/xlsx.mini.min.js';
import { writeSheet } from './sheet';

test('a spreadsheet keeps its columns in order, its numbers as numbers, and runs no formula', () => {
  const rows = [
    ['نام', 'Debit', 'Debit'],
    ['=1+1', 1234.5, 0],
    ['', -2, '(500)'],
  ];
  const { Sheets } = library.read(writeSheet(library, rows, true), { type: 'base64' });
  expect(library.utils.sheet_to_json(Sheets.Sheet1, { header: 1, defval: '' })).toEqual(rows);
  expect(Sheets.Sheet1.A2).toMatchObject({ t: 's', v: '=1+1' });
});
