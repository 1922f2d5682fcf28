import { read, utils } from 'xlsx/dist/xlsx.mini.min.js';
import { toSpreadsheet } from './spreadsheet';

test('a spreadsheet keeps its columns in order, its numbers as numbers, and runs no formula', async () => {
  const rows = [
    ['نام', 'Debit', 'Debit'],
    ['=1+1', 1234.5, 0],
    ['', -2, '(500)'],
  ];
  const { Sheets } = read(await toSpreadsheet(rows, true), { type: 'base64' });
  expect(utils.sheet_to_json(Sheets.Sheet1, { header: 1, defval: '' })).toEqual(rows);
  expect(Sheets.Sheet1.A2).toMatchObject({ t: 's', v: '=1+1' });
});
