/*
 * Checks `searchFor` on names and phone numbers: each row gives a text, the terms that must find
 * it and those that must not.
 */
import { searchFor } from './matchesSearch';

// The term '’' simplifies to an empty string, which every text includes.
test.each<[text: string, found: string[], others: string[]]>([
  ['O’Shea', ["O'Shea", 'oshea', 'O´SHEA', 'o shea', '’'], ['Shay']],
  ['Łukasz Sørensen-Müller', ['lukasz', 'Sorensen Muller', 'sorensen-müller'], ['Mueller']],
  ['علي‌اكبر مؤذّن', ['علی اکبر', 'علیاکبر', 'موذن'], ['اکبری']],
  [
    '+353 86 200 1918',
    ['0862001918', '086 200', '00353 86 2001918', '+353862001918', '۰۸۶۲۰۰۱۹۱۸'],
    ['0872001918', '0200'],
  ],
  ['(086) 200-1918', ['0862001918', '+353 86 200 1918', '0035386200'], ['+353 87 200 1918']],
  ['+44 (0)20 7946 0958', ['020 7946 0958', '+442079460958'], ['0207947']],
  ['0098 912 345 6789', ['09123456789', '+98 912 345 67 89'], ['09123456780']],
])('%s is found however it is typed', (text, found, others) => {
  // Filtering for the terms that miss makes a failure list them.
  expect(found.filter((term) => !searchFor(term)('somebody else', text))).toEqual([]);
  // The undefined text counts as empty, and must not match these terms either.
  expect(others.filter((term) => searchFor(term)(undefined, text))).toEqual([]);
});
