import { hasChanged } from './hasChanged';

const line = { _id: 'tea', quantity: '1', tags: ['a'] };

test.each([
  ['nothing done', {}, false],
  ['typed and taken back', { phone: '', isUrgent: false, address: { city: '' }, groups: [] }, false],
  ['written anew as it was', { lines: [{ ...line }] }, false],
  ['an amount emptied, and one typed as it was', { discount: '', price: '5' }, false],
  ['a choice taken back and made again', { methods: ['card', 'cash'] }, false],
  ['a choice made in place of another', { methods: ['cash', 'iban'] }, true],
  ['typed', { phone: '1' }, true],
  ['emptied', { name: '' }, true],
  ['switched off', { isPaid: false }, true],
  ['changed in a line', { lines: [{ ...line, quantity: '2' }] }, true],
  ['a line less', { lines: [] }, true],
  ['a line more', { lines: [line, line] }, true],
])('a form in which something was %s', (_what, changes, isChanged) => {
  const initial = {
    name: 'Sara',
    isPaid: true,
    lines: [line],
    date: null,
    discount: '0',
    price: 5,
    methods: ['cash', 'card'],
  };
  expect(hasChanged({ ...initial, ...changes }, initial)).toBe(isChanged);
});
