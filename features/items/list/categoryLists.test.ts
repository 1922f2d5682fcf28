import type { ItemCategory } from '@/api/items';
import { mergeArrays } from '@/showcase/parked/functions';
import { searchCategories } from './categoryLists';
import { roundToHigherThousand } from './roundToHigherThousand';

const category = (title: string, ...subCategories: string[]): ItemCategory => ({
  _id: title,
  title,
  type: 'PRODUCT',
  subCategories,
});

test.each([
  ['COFFEE', [category('Coffee', 'Beans', 'Instant')]],
  ['bean', [category('Coffee', 'Beans'), category('Beanbags')]],
  ['چاي', [category('چای')]],
  ['tea', []],
])('a search for %s finds', (text, found) => {
  const categories = [category('Coffee', 'Beans', 'Instant'), category('Beanbags'), category('چای')];
  expect(searchCategories(categories, text)).toEqual(found);
});

test('what two lists have in common is one category with the subcategories of both', () => {
  const first = [category('A', 'x')];
  const second = [category('A', 'x', 'y'), category('B'), category('B')];
  expect(mergeArrays(first, second)).toEqual([
    { title: 'A', subCategories: ['x', 'x', 'y'] },
    category('B'),
    category('B'),
  ]);
  expect(first).toEqual([category('A', 'x')]);
});

test.each([
  ['', 0],
  ['0', 0],
  [1, 1000],
  [1000, 1000],
  ['12500', 13_000],
])('the line of prices up to %j ends at %i', (price, end) => expect(roundToHigherThousand(price)).toBe(end));
