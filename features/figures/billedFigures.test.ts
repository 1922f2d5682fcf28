import { billedFigures } from './billedFigures';
import { sumOf } from './documentFigures';

type BilledDocument = Parameters<typeof billedFigures>[0];

const billed = (document: BilledDocument, isPurchase = false) => {
  const figures = billedFigures(document, { currencyCode: 'IRR' }, isPurchase);
  const { nets, adjustedLines, netSum, discount, shipping, shippingVat, billVat, vatByRate, total } = figures;
  const vats = vatByRate.map(([, vat]) => vat);
  expect(netSum - discount + shipping + sumOf(vats)).toBe(total);
  expect(sumOf(nets)).toBe(netSum);
  expect(sumOf(adjustedLines.map((line) => line.adjustedTotal)) + shipping + shippingVat + billVat).toBe(total);
  return [netSum, discount, shipping, ...vats, total];
};
const line = (facts: object) => ({ _id: 'a', quantity: 1, ...facts });
const ownDiscount = { items: [line({ unitPrice: 1_234_500, discountRate: 3.3, taxable: 10 })] };

test.each<[string, BilledDocument, number[]]>([
  ['half off', { items: [line({ unitPrice: 1_000_001 })], discountRate: 50 }, [1_000_001, 500_001, 0, 500_000]],
  [
    'a discount on the whole, with VAT',
    { items: [line({ unitPrice: 1_234_500, taxable: 10 })], discountRate: 3.3 },
    [1_234_500, 40_738, 0, 119_375, 1_313_137],
  ],
  [
    'a typed discount on goods by weight',
    { items: [line({ unitPrice: 333_333, quantity: 0.375 })], discountFlat: 5000, shippingAmount: 200 },
    [124_999, 5000, 200, 120_199],
  ],
  [
    'two rates of VAT',
    { items: [line({ unitPrice: 1007, taxable: 9 }), line({ _id: 'b', unitPrice: 2007, taxable: 10 })] },
    [3014, 0, 0, 90, 201, 3305],
  ],
  ['nothing', {}, [0, 0, 0, 0]],
])('in rials, the figures of %s are whole and add up', (_what, document, figures) => {
  expect(billed(document)).toEqual(figures);
});

test('a purchase enters goods at what they have cost', () => {
  expect(billed(ownDiscount)).toEqual([1_193_762, 0, 0, 119_375, 1_313_137]);
  expect(billed(ownDiscount, true)).toEqual([1_193_761, 0, 0, 119_376, 1_313_137]);
});

test('other currencies keep their cents', () => {
  expect(billedFigures(ownDiscount, { currencyCode: 'EUR' })).toMatchObject({ vat: 119_376.15, total: 1_313_137.65 });
});
