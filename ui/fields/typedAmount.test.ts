import { userAccountStore } from '@/core/stores/userAccount';
import { readAmount, showAmount } from './typedAmount';

/** What stands in a field after each key, and what the screen has got. */
function type(keys: string, format: string, before = ''): [shown: string, plain: string] {
  let plain = before;
  for (const key of keys) {
    const shown = showAmount(plain, format, true);
    plain = readAmount(shown + key, shown, format);
  }
  return [showAmount(plain, format, true), plain];
}

test.each([
  ['99,90', '.,', '99,90', '99.90'],
  ['99.90', '.,', '99,90', '99.90'],
  ['1234,5', '.,', '1.234,5', '1234.5'],
  ['1.250', '.,', '1,250', '1.250'],
  ['1,250', ',.', '1,250', '1250'],
  ['1250.5', ',.', '1,250.5', '1250.5'],
  ['1234,5', ' ,', '1 234,5', '1234.5'],
  ['1234,5', ' .', '1 234.5', '1234.5'],
  ['۱٬۲٥۰٬۰۰۰', ',.', '1,250,000', '1250000'],
  ['۱۲٫۵', ',.', '12.5', '12.5'],
  ['12/5', ',.', '12.5', '12.5'],
])('typed %s in the format "%s" reads %s', (keys, format, shown, plain) => {
  userAccountStore.updateSelectedLang('fa');
  expect(type(keys, format)).toEqual([shown, plain]);
});

test.each([
  ['1.234,50 EUR', '1234.50', '1234.50'],
  ['€1,234.50', '1234.50', '1234.50'],
  ['1.234', '1.234', '1234'],
  ['1.234.567', '1234567', '1234567'],
  ['12,35', '12.35', '12.35'],
  ['900,000', '900000', '900000'],
  ['0,375', '0.375', '0.375'],
  ['0.375', '0.375', '0.375'],
  ['\u200E900,000 ریال', '900000', '900000'],
  ['۱٬۲٥۰٬۰۰۰', '1250000', '1250000'],
  ['\u20671,234.50-\u2069', '-1234.50', '-1234.50'],
  ['\u2066-1.234,50\u2069 EUR', '-1234.50', '-1234.50'],
  ['12\u00a0345,6', '12345.6', '12345.6'],
  ['12 million', '12 million', '12 million'],
  ['1.5,234', '1.5,234', '1.5,234'],
  ['1402/05/12', '1402/05/12', '1402/05/12'],
])('pasted %s is %s where a comma stands between thousands, %s where a point does', (text, comma, point) => {
  expect([readAmount(text, '', ',.'), readAmount(text, '', '.,')]).toEqual([comma, point]);
});

test('a pasted quantity keeps its grams, as the page itself writes them', () => {
  expect(readAmount('2,375', '', '.,', true)).toBe('2.375');
  expect(readAmount('2.375', '', ',.', true)).toBe('2.375');
  expect(readAmount('2,375', '', ',.', true)).toBe('2375');
});

test('a sign that is taken out or put between digits changes that place alone', () => {
  expect(readAmount('1.2345', '1.234,5', '.,')).toBe('12345');
  expect(readAmount('1.2,34', '1.234', '.,')).toBe('12.34');
  expect(readAmount('1.934,5', '1.234,5', '.,')).toBe('1934.5');
  expect(readAmount('5', '1.234,5', '.,')).toBe('5');
});

test('a slash is a decimal mark in Persian alone', () => {
  userAccountStore.updateSelectedLang('en');
  expect(type('12/5', ',.')[1]).toBe('12/5');
  expect(readAmount('12/5', '', ',.')).toBe('12/5');
});
