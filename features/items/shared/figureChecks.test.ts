import { checkFigure } from './figureChecks';

const [ok, refused] = [false, true];

test.each([
  ['discountRate', '99.5', ok, ok],
  ['discountRate', '100', refused, ok],
  ['discountRate', '100.5', refused, refused],
  ['discountRate', '-5', refused, refused],
  ['discountFlat', '999', ok, ok],
  ['discountFlat', '1000', refused, refused],
  ['inventoryCount', '2,5', refused, refused],
  ['inventoryCount', '-5', ok, ok],
  ['unitPrice', '', ok, ok],
  ['unitPrice', '450.000', refused, refused],
  ['inventoryCount', '2.375', ok, ok],
] as const)('%s of %s, for an item and for a variant', (field, text, forItem, forVariant) => {
  const price = { unitPrice: '1000', discountFlat: '', discountRate: '' };
  expect(checkFigure(price, {}, field, text)[field]).toBe(forItem);
  expect(checkFigure(price, {}, field, text, true)[field]).toBe(forVariant);
});

test('the price decides about the amount that is taken off it', () => {
  const price = { unitPrice: '', discountFlat: '50', discountRate: '' };
  const before = checkFigure({ ...price, discountFlat: '' }, {}, 'discountFlat', '50');
  expect(before).toEqual({ discountFlat: true });
  const higher = checkFigure(price, before, 'unitPrice', '51');
  expect(higher).toEqual({ discountFlat: false, unitPrice: false });
  expect(checkFigure(price, higher, 'unitPrice', '50')).toEqual({ discountFlat: true, unitPrice: false });
});
