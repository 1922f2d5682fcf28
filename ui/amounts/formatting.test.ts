/*
 * Checks that amounts are written and cut alike, and that list filters are compared with their
 * defaults correctly. `formatNumber` and `cutDecimals` reach their results by separate ways, so
 * one test runs both over the same amounts. Direction marks are removed for the table of formats
 * and compared exactly in a test of their own.
 */
import { userAccountStore } from '@/core/stores/userAccount';
import { countDifferentKeys, createArrFromObjDiff, createFilterString, hasNonEmptyProperty } from '@/ui/lists/filters';
import { cutDecimals } from './cutDecimals';
import { formatNumber } from './formatNumber';

/** What a reader sees: without the marks that steer the direction, and with ordinary blanks. */
const visible = (text: unknown) =>
  typeof text === 'string' ? text.replaceAll(/[\u2066-\u2069]/g, '').replaceAll('\u00a0', ' ') : text;

// Decimals are cut, so 0.129 gives 0.12, but 0.7 + 0.1 is first freed of its binary noise and
// gives 0.80 instead of 0.79. Whole numbers get no decimals. The minus follows the number itself,
// hence "-0.00".
test.each([
  [1000000.891, '2', ',.', '1,000,000.89'],
  [1000000, '2', ',.', '1,000,000'],
  [123, '2', ',.', '123'],
  [1234.5, '2', ',.', '1,234.50'],
  [1234.5, '2', '.,', '1.234,50'],
  [1234.5, '1', ' ,', '1 234,5'],
  [1234.56, '0', ',.', '1,234'],
  [1234.56, 0, ',.', '1,234'],
  [0.129, '2', ',.', '0.12'],
  [0.7 + 0.1, '2', ',.', '0.80'],
  [-1234.5, '2', ',.', '-1,234.50'],
  [-0.001, '2', ',.', '-0.00'],
  [0.0000001, '2', ',.', '0.00'],
  [1e21, '2', ',.', '1,000,000,000,000,000,000,000'],
  ['12000', '0', ',.', '12,000'],
  ['abc', '2', ',.', 'abc'],
  ['1,234', '0', ',.', '1,234'],
  ['Infinity', '0', ',.', 'Infinity'],
  [1234.5, undefined, ',.', 1234.5],
  [1234.5, '2', '', 1234.5],
  [undefined, '2', ',.', undefined],
])('%s with %s decimals in the format "%s" is %s', (value, decimals, format, result) => {
  expect(visible(formatNumber(value, decimals, format))).toBe(result);
});

test('what is compared and asked for is cut as it is written, also where binary fractions fall short', () => {
  const amounts = [1234.56, 0.29, 1.005, 0.7 + 0.1, 3 * 333.33 + 0.01, 999.995, 8_950_123_456_789.99, 0];
  for (const places of [0, 2, 3]) {
    for (const amount of amounts) {
      expect(cutDecimals(amount, places)).toBe(
        Number(String(formatNumber(amount, places, ' .')).replaceAll('\u00a0', '')),
      );
    }
  }
  // Cutting -0.4 leaves -0, which `toEqual` tells apart from 0, so this also holds `cutDecimals`
  // to a plain 0.
  expect([-0.4, -1.4].map((balance) => cutDecimals(balance, 0))).toEqual([0, -1]);
});

test('in a right-to-left interface the minus follows, in an isolate that shows it left of the digits', () => {
  userAccountStore.updateSelectedLang('fa');
  expect(formatNumber(-1234.5, '2', ' .')).toBe('\u20671\u00a0234.50-\u2069');
  userAccountStore.updateSelectedLang('en');
  expect(formatNumber(-1234.5, '2', ' .')).toBe('\u2066-1\u00a0234.50\u2069');
});

// Query and labels follow the keys of the filters, while the count includes a key that only the
// defaults have. Values differ by type too: 5 is not '5', and null is not ''.
test.each([
  [{ name: '', amount: 120, from: null }, { name: '', amount: '', from: null }, '&amount=120', ['amount'], 1],
  [{ name: '', from: null }, { name: '', from: null }, '', [], 0],
  [{ status: 'PAID', page: 2 }, { status: '' }, '&status=PAID&page=2', ['status', 'page'], 2],
  [{ a: 1 }, { a: 1, b: 2 }, '', [], 1],
  [{ q: 'A&B +98 50%#1' }, { q: '' }, '&q=A%26B%20%2B98%2050%25%231', ['q'], 1],
  [
    { seen: false, from: null, id: 5 },
    { seen: true, from: '', id: '5' },
    '&seen=false&from=null&id=5',
    ['seen', 'from', 'id'],
    3,
  ],
])('filters %j against %j', (filters, defaults, query, labels, count) => {
  expect(createFilterString(filters, defaults)).toBe(query);
  expect(createArrFromObjDiff(filters, defaults).map(({ label }) => label)).toEqual(labels);
  expect(countDifferentKeys(filters, defaults)).toBe(count);
});

test('a record is empty while none of its values says anything', () => {
  expect(hasNonEmptyProperty(null)).toBe(false);
  // 0 says nothing here, but an empty list counts as a value.
  expect(hasNonEmptyProperty({ phone: '', fax: null, count: 0 })).toBe(false);
  expect(hasNonEmptyProperty({ phone: '', labels: [] })).toBe(true);
});
