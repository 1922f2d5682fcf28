import { layChanges } from './layChanges';

test('only what the user changed is laid over the newest record', () => {
  const loaded = { name: 'a', phone: '1', note: 'old', address: { city: 'x', street: 'y' }, tags: ['p'] };
  const edited = { ...loaded, name: 'b', note: '', address: { city: 'x', street: 'z' }, tags: [...loaded.tags] };
  const newest = { ...loaded, phone: '2', note: 'new', address: { city: 'w', street: 'y' }, tags: ['q'], level: 3 };
  expect(layChanges(newest, loaded, edited)).toEqual({
    name: 'b',
    phone: '2',
    note: '',
    address: { city: 'w', street: 'z' },
    tags: ['q'],
    level: 3,
  });
});
