/*
 * Checks how amounts, dates and balances are written, then a whole document with its tables. The
 * document goes through DOMParser, so most expectations concern the text left after escapes are
 * decoded, while the last compares raw markup. Both tests share one number look and one Persian
 * language object.
 */
import { getStyledRemaining } from '@/showcase/parked/functions';
import { amountTable, balanceCells, dateRange, markedCell, page, plainCell, recordTable, sideColumns } from './frame';
import { getStyledAmount, handleDate } from './figures';
import { html } from './html';

const look = { currencyDecimalPlaces: '2', currencyformat: ',.' };
const persian = { lang: 'fa', dir: 'rtl' };
const labels = { DEBIT: 'Debit', CREDIT: 'Credit', REPORT_DATE: 'Period', FINANCIAL_YEAR_START: 'start' };

const read = (text: string) => new DOMParser().parseFromString(text, 'text/html');
/**
 * Templates keep their line breaks, so runs of whitespace are folded before comparing.
 */
const textOf = (element: Element) => element.textContent.replaceAll(/\s+/g, ' ').trim();

// In floating point 0.7 + 0.1 falls just short of 0.8, so '0.80' also covers rounding.
test('amounts are written as accountants do, each balance on its own side', () => {
  expect([1234, 1234.5, 0.7 + 0.1, 0, undefined, -1500].map((amount) => getStyledAmount(amount, look))).toEqual([
    '1,234',
    '1,234.50',
    '0.80',
    '0',
    '0',
    '(1,500)',
  ]);
  const sides = ['DEBIT', 'CREDIT'] as const;
  expect(sides.map((column) => getStyledRemaining(-500, 'CREDIT', column, look))).toEqual(['0', '(500)']);
  expect(sides.map((column) => getStyledRemaining(0, 'DEBIT', column, look))).toEqual(['0', '0']);
  // Months count from 0, so this is March 21, the first day of 1405.
  const day = new Date(2026, 2, 21).getTime();
  expect([handleDate(day, persian), handleDate(day, { lang: 'en' })]).toEqual(['01 فروردین 1405', 'Mar 21 2026']);
});

test('a document shows names as they are, reads in its language, and marks what is below 0', () => {
  // Four amounts fill two groups of two columns: a balance of -7 gives (7) under debit and 0 under
  // credit.
  const row = (name: string, balance: number) => ({
    about: [name],
    amounts: [plainCell(10, look), plainCell(0, look), ...balanceCells(balance, 'DEBIT', look)],
  });
  const document = read(
    page(
      persian,
      'data:font/woff;base64,x',
      { name: '<b>Ann & "Co"</b>', title: 'Report <1>', end: dateRange(labels, null, null, persian) },
      [
        amountTable({
          columns: [{ width: 50, title: 'Account' }],
          groups: ['Flow', 'Balance'],
          amounts: sideColumns(labels, 2),
          parts: [[row('a', 5), row('b', -7)], [row('c', 0)]],
          total: { about: ['Total'], amounts: [1, 2, 3, 4].map((amount) => markedCell(amount, look)) },
        }),
        recordTable([{ title: 'none', text: String }], []),
      ],
    ),
  );
  expect([document.documentElement.lang, document.documentElement.dir]).toEqual(['fa', 'rtl']);
  expect(document.title).toBe('Report <1>');
  expect(document.querySelector('.name')?.textContent).toBe('<b>Ann & "Co"</b>');
  expect(textOf(document.querySelector('.line')!)).toBe(`Period: start - ${handleDate(Date.now(), persian)}`);
  const rows = [...document.querySelectorAll<HTMLTableRowElement>('.amounts tr')];
  // Account spans both heading rows, so its cell belongs to the first and the second starts with
  // Debit.
  expect(rows.map(({ cells }) => [...cells].map(textOf).join(' '))).toEqual([
    'Account Flow Balance',
    'Debit Credit Debit Credit',
    'a 10 0 5 0',
    'b 10 0 (7) 0',
    'c 10 0 0 0',
    'Total 1 2 3 4',
  ]);
  expect([...document.querySelectorAll('.negative')].map(textOf)).toEqual(['(7)']);
  expect(document.querySelector('.list')).toBeNull();
  // Nested markup goes in as it is, while strings are escaped, so the quote can't end the
  // attribute. False and null add nothing.
  expect(html`<i title="${'" onload="x'}">${html`<u>${'<\v'}</u>`}${[1, false, null]}</i>`.text).toBe(
    '<i title="&#34; onload=&#34;x"><u>&#60; </u>1</i>',
  );
});
