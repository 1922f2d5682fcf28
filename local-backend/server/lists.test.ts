import { listPage, refuseUnknownFilters, watchQuery } from './lists';

const items = [
  { name: 'قهوهٔ کلمبیا آماده', price: 90, paid: 528_440.37, tax: 31, state: 'SOLD', isArchived: true, createDate: 1 },
  { name: 'Cup', price: 15, tax: 30.99, state: 'NEW', createDate: 3 },
  { name: 'قهوه ترک ۱۲', price: 70, tax: 0.5, state: 'NEW', isArchived: false, createDate: 2 },
  { name: 'cupboard', state: 'OLD', createDate: 3 },
];

test.each([
  ['all, the newest first', {}, [3, 1, 2, 0]],
  ['by price', { sortBy: 'price', order: 'asc' }, [3, 1, 2, 0]],
  ['by name, backwards', { sortBy: 'name', order: 'desc' }, [3, 1, 0, 2]],
  ['a part of the name, in any letters', { name: 'CUP' }, [3, 1]],
  ['the same from an Arabic keyboard, without the signs on letters', { name: 'قهوة كلمبيا اماده' }, [0]],
  ['a number in the digits of another script', { name: 'ترک ١٢' }, [2]],
  ['one of several states', { state: 'SOLD,OLD' }, [3, 0]],
  ['what is not archived', { isArchived: 'false' }, [3, 1, 2]],
  ['a range with both its ends', { priceFrom: '15', priceTo: '70' }, [1, 2]],
  ['an amount as it is shown', { paid: '528440' }, [0]],
  ['amounts up to one that is shown', { taxTo: '30' }, [1, 2]],
  ['the second page', { page: '1', pageSize: '3' }, [0]],
])('a list gives %s', (_what, query, expected) => {
  const filters = { name: 'part', price: 'range', state: 'value', isArchived: 'flag' } as const;
  const { rows } = listPage(items, query, { ...filters, paid: 'amount', tax: 'amounts' }, 0);
  expect(rows.map((row) => items.indexOf(row))).toEqual(expected);
});

test('a filter or an order that neither the list nor its route knows is refused', () => {
  const ask = (sent: Record<string, string>) => () => {
    const query = watchQuery(sent);
    listPage(query.isOpen ? [] : items, query, { name: 'part', price: 'range' });
    refuseUnknownFilters(query);
  };
  expect(
    ask({ page: '0', isOpen: 'true', name: 'cup', priceTo: '9', sortBy: 'tax', order: 'asc', stat: '' }),
  ).not.toThrow();
  // Nobody has an e-mail address yet.
  expect(() => listPage([{ createDate: 1 }], { sortBy: 'email' }, { email: ['part', () => undefined] })).not.toThrow();
  expect(ask({ stat: 'PAID', priceTo: '9' })).toThrow('stat');
  expect(ask({ nameFrom: 'a' })).toThrow('nameFrom');
  expect(ask({ sortBy: '__proto__' })).toThrow('__proto__');
});
