import { drawCsv } from './csv';
import type { Customer } from './customers';

const cells = (person: Partial<Customer>, language: string) =>
  drawCsv([person as Customer], language)
    .split('\r\n')
    .map((line) => line.replace('\uFEFF', '').slice(1, -1).split('","'));

test.each([
  ['+353862001918', '+35386 2001918'],
  ['+353-86-200-1918', '+353 86 200 1918'],
  ['09121234567', '0912 1234567'],
  ['0098 912 123 4567', '0098 912 123 4567'],
  ['989121234567', '98912 1234567'],
  ['=1+1', "'=1+1"],
  ['+1*2', "'+1*2"],
  ['-1+1', "'-1+1"],
  ['\n=1+1', "'\n=1+1"],
])('a spreadsheet shows %s as a text', (mobile, shown) => {
  expect(cells({ mobile }, 'fa')[1]).toContain(shown);
});

test('the export of people has words for its headings and codes, in the language of whoever asks', () => {
  const person: Partial<Customer> = { customerDisplayName: 'Aoife', type: 'INDIVIDUAL', customerCategory: 'CUSTOMER' };
  const [heads, row] = cells(person, 'en');
  expect(heads.slice(0, 4)).toEqual(['Name', 'Type', 'Category', 'Mobile']);
  expect(row.slice(0, 3)).toEqual(['Aoife', 'Person', 'Customer']);
  expect(cells(person, 'fa')[0].slice(0, 2)).toEqual(['نام', 'نوع']);
  expect(cells({ customerCategory: '__proto__' }, 'en')[1][2]).toBe('__proto__');
});
