/*
 * Checks how typed and pasted amounts become the plain form that screens hold, and what the field
 * shows meanwhile. Typing is replayed key by key, since the meaning of a mark can change with
 * later keys; pastes and edits in the middle call readAmount directly with the text before and
 * after. A format such as ",." names the sign between thousands first and the decimal sign second.
 */
import { userAccountStore } from '@/core/stores/userAccount';
import { readAmount, showAmount, type TypedMarks } from './typedAmount';

/** What a field shows after each key, where "<" takes the last sign back, and what the screen has got in the end. */
function type(keys: string, format: string): [seen: string[], plain: string] {
  // One object serves all the keys, as the ref in useTypedAmount does. With a new one for each
  // key, a later mark couldn't tell what the earlier one had been typed as.
  const marks: TypedMarks = {};
  const seen = [];
  let [plain, shown] = ['', ''];
  for (const key of keys) {
    // Keys are added to or taken from the shown text, not the plain one, so separators that the
    // field put in are read back each time.
    plain = readAmount(key === '<' ? shown.slice(0, -1) : shown + key, shown, format, { marks });
    shown = showAmount(plain, format, true);
    seen.push(shown);
  }
  return [seen, plain];
}

// Columns are keys, format, shown text and plain amount. In ".,", "99.90" keeps its decimals, but
// the third digit of "1.250" turns the point into a thousands mark, which gives 1250.
test.each([
  ['99,90', '.,', '99,90', '99.90'],
  ['99.90', '.,', '99,90', '99.90'],
  ['1234,5', '.,', '1.234,5', '1234.5'],
  ['1.250', '.,', '1.250', '1250'],
  ['99,90', ',.', '99.90', '99.90'],
  ['1,250', ',.', '1,250', '1250'],
  ['1250.5', ',.', '1,250.5', '1250.5'],
  ['1234,5', ' ,', '1 234,5', '1234.5'],
  ['1234,5', ' .', '1 234.5', '1234.5'],
  ['۱٬۲٥۰٬۰۰۰', ',.', '1,250,000', '1250000'],
  ['۱۲٫۵', ',.', '12.5', '12.5'],
  ['12/5', ',.', '12.5', '12.5'],
])('typed %s in the format "%s" reads %s', (keys, format, shown, plain) => {
  userAccountStore.updateSelectedLang('fa');
  const [seen, amount] = type(keys, format);
  expect([seen.at(-1), amount]).toEqual([shown, plain]);
});

// In ",.", "12.500" is a decimal number until the second point makes it 12,500. In the last row
// the double space stands for the emptied field: below four digits the remembered thousands mark
// is dropped, so the next point stands before decimals again.
test.each([
  ['12.500.000', ',.', '1 12 12. 12.5 12.50 12.500 12,500 125,000 1,250,000 12,500,000', '12500000'],
  ['۱۲/۵۰۰/۰۰۰', ',.', '1 12 12. 12.5 12.50 12.500 12,500 125,000 1,250,000 12,500,000', '12500000'],
  ['1.500,00', '.,', '1 1, 1,5 1,50 1.500 1.500, 1.500,0 1.500,00', '1500.00'],
  ['1,500.00', '.,', '1 1, 1,5 1,50 1,500 1.500, 1.500,0 1.500,00', '1500.00'],
  ['1.500,00', ',.', '1 1. 1.5 1.50 1.500 1,500. 1,500.0 1,500.00', '1500.00'],
  ['1.500.<<<<.5', ',.', '1 1. 1.5 1.50 1.500 1,500 150 15 1  . .5', '.5'],
])('typed %s in the format "%s" shows %s', (keys, format, seen, plain) => {
  userAccountStore.updateSelectedLang('fa');
  expect(type(keys, format)).toEqual([seen.split(' '), plain]);
});

// Deleting ",00" from 1500.00 leaves four digits, so the point is still known as the thousands
// mark and ",75" adds decimals. "0.375." keeps both points, because a group of thousands can't
// follow a leading zero.
test.each([
  ['12.500.000.000', ',.', '12500000000'],
  ['1.500.000,25', ',.', '1500000.25'],
  ['1.500,00<<<,75', ',.', '1500.75'],
  ['1.500,00<<<<<<<1,500.00', ',.', '1500.00'],
  ['1.500.000<<<<<<<<<1500.50', ',.', '1500.50'],
  ['1,500,000<<<<<<<99,90', '.,', '99.90'],
  ['12٫500٫000', ',.', '12500000'],
  ['۱۲،۵۰۰،۰۰۰', ',.', '12500000'],
  ['12.500٬000', ',.', '12500000'],
  ['1.500.000,25', '.,', '1500000.25'],
  ['1,500,000.25', '.,', '1500000.25'],
  ['۹۹،۹۰', '.,', '99.90'],
  ['1 500 000,25', ' ,', '1500000.25'],
  // One mark, or none with a group of thousands, is followed by decimals.
  ['0.375.', ',.', '0.375.'],
  ['1.5.', ',.', '1.5.'],
  ['1.500 ', ',.', '1.500'],
  ['450/000', ',.', '450.000'],
])('typed %s in the format "%s" is %s', (keys, format, plain) => {
  userAccountStore.updateSelectedLang('fa');
  expect(type(keys, format)[1]).toBe(plain);
});

// No marks are passed, so the format's own decimal sign decides what the new mark is like. In the
// second case the added point differs from the comma before "00", and so belongs between
// thousands.
test('a mark typed later, in the middle, shows what the other one is too', () => {
  userAccountStore.updateSelectedLang('fa');
  expect(readAmount('12.500.000', '12.500000', ',.')).toBe('12500000');
  expect(readAmount('1..500,00', '1.500,00', '.,')).toBe('1500.00');
});

// With nothing shown before, the whole text counts as added at once and is read as a paste.
// "1.234" depends on the format, while "900,000" means thousands in both and "0,375" decimals in
// both. What can't be read as one amount stays as it is.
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
  ['۱۲/۵۰۰/۰۰۰', '12500000', '12500000'],
  ['۴۵۰/۰۰۰', '450.000', '450.000'],
])('pasted %s is %s where a comma stands between thousands, %s where a point does', (text, comma, point) => {
  expect([readAmount(text, '', ',.'), readAmount(text, '', '.,')]).toEqual([comma, point]);
});

// Unlike "900,000" above, "2,375" follows the format here, since a quantity also passes on its
// decimal sign.
test('a pasted quantity keeps its grams, as the page itself writes them', () => {
  expect(readAmount('2,375', '', '.,', { isQuantity: true })).toBe('2.375');
  expect(readAmount('2.375', '', ',.', { isQuantity: true })).toBe('2.375');
  expect(readAmount('2,375', '', ',.', { isQuantity: true })).toBe('2375');
});

// Taking the comma out of "1.234,5" joins the digits to 12345. In the last case the "5" matches
// the old ending, so everything before it counts as removed.
test('a sign that is taken out or put between digits changes that place alone', () => {
  expect(readAmount('1.2345', '1.234,5', '.,')).toBe('12345');
  expect(readAmount('1.2,34', '1.234', '.,')).toBe('12.34');
  expect(readAmount('1.934,5', '1.234,5', '.,')).toBe('1934.5');
  expect(readAmount('5', '1.234,5', '.,')).toBe('5');
});

// Language matters for quantities alone: an amount reads "12/5" as 12.5 in English too. The store
// keeps "en" for the tests below, which use no slash.
test('a slash stands before decimals, but in English not in a quantity, where it may be a fraction', () => {
  userAccountStore.updateSelectedLang('en');
  expect([type('12/5', ',.')[1], readAmount('12/5', '', ',.')]).toEqual(['12.5', '12.5']);
  expect([
    readAmount('1/', '1', ',.', { isQuantity: true }),
    readAmount('1/2', '', ',.', { isQuantity: true }),
  ]).toEqual(['1/', '1/2']);
});

// The first call records the point in marks. Without isQuantity, the "5" that completes three
// decimals would turn 2.375 into 2375.
test('a weight typed with a point keeps its grams, whatever the business writes between thousands', () => {
  const marks: TypedMarks = {};
  expect(readAmount('2.', '2', '.,', { isQuantity: true, marks })).toBe('2.');
  expect(readAmount('2,375', '2,37', '.,', { isQuantity: true, marks })).toBe('2.375');
});

test('a digit put between typed decimals leaves them decimals', () => {
  expect(readAmount('12,150', '12,50', '.,', { marks: { point: '.' } })).toBe('12.150');
});

// The comma matches the format's thousands sign and has three digits after it, so it is dropped.
// In the second case the decimals already there show that the new point stands between thousands.
test('thousands marked by hand in finished digits change nothing', () => {
  expect(readAmount('12,500000', '12500000', ',.')).toBe('12500000');
  expect(readAmount('12.500,5', '12500,5', '.,')).toBe('12500.5');
});
