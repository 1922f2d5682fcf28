/*
 * Checks that bills in rials come out in whole figures that add up exactly, while other currencies
 * keep their decimals. `billed` tests the sums of each bill it is given and returns the main
 * figures, which the fixed cases compare with known numbers. The random test also compares them
 * with the exact figures before rounding.
 */
import { billedFigures } from './billedFigures';
import { documentFigures, sumOf } from './documentFigures';

type BilledDocument = Parameters<typeof billedFigures>[0];

/**
 * Adds the total up in two ways: from the sums below the lines, and from the lines themselves. The
 * result has one VAT per rate, so its length varies.
 */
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
/**
 * 3.3% off leaves 1,193,761.5, and VAT of 10% on that is 119,376.15. The exact total of
 * 1,313,137.65 is cut to 1,313,137 in rials.
 */
const ownDiscount = { items: [line({ unitPrice: 1_234_500, discountRate: 3.3, taxable: 10 })] };

// In the first case half of 1,000,001 is 500,000.5. The total is cut to 500,000, so the discount
// takes the odd rial and becomes 500,001.
test.each<[string, BilledDocument, number[]]>([
  ['half off', { items: [line({ unitPrice: 1_000_001 })], discountRate: 50 }, [1_000_001, 500_001, 0, 500_000]],
  [
    'a discount on the whole, with VAT',
    { items: [line({ unitPrice: 1_234_500, taxable: 10 })], discountRate: 3.3 },
    [1_234_500, 40_739, 0, 119_376, 1_313_137],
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
  expect(billed(ownDiscount)).toEqual([1_193_761, 0, 0, 119_376, 1_313_137]);
  expect(billed(ownDiscount, true)).toEqual([1_193_761, 0, 0, 119_376, 1_313_137]);
});

test('other currencies keep their cents', () => {
  expect(billedFigures(ownDiscount, { currencyCode: 'EUR' })).toMatchObject({ vat: 119_376.15, total: 1_313_137.65 });
});

test('on random bills, lines that are whole multiply, and a typed discount stays', () => {
  // A fixed start makes every run test the same bills, so a failure can be repeated.
  let state = 7;
  const pick = <Value>(values: readonly Value[]): Value => {
    // The product stays far below the largest safe integer, so the remainder is exact.
    state = (state * 48_271) % 2_147_483_647;
    return values[state % values.length];
  };
  for (let count = 0; count < 3000; count += 1) {
    const items = Array.from({ length: pick([1, 2, 3, 8]) }, (_, index) => ({
      ...{ _id: String(index), type: pick(['PRODUCT', 'SERVICE']), taxable: pick([0, 9, 10]) },
      ...{ quantity: pick([1, 2, 3, 7, 0.5, 0.375]), unitPrice: pick([12_500_000, 3_333_333, 183_751, 10_007]) },
      ...{ discountRate: pick([0, 0, 5, 3.3]), discountFlat: pick([0, 0, 333]) },
    }));
    const discountFlat = pick([0, 0, 77, 1000]);
    const rest = { discountRate: pick([0, 7.5]), shippingAmount: pick([0, 850_001]), shippingVatRate: pick([0, 10]) };
    const document = { items, discountFlat, ...rest };
    const exact = documentFigures(document);
    for (const isPurchase of [false, true]) {
      billed(document, isPurchase);
      const { nets, discount, shipping, vatByRate, total } = billedFigures(
        document,
        { currencyCode: 'IRR' },
        isPurchase,
      );
      // Only lines whose exact amount is whole are compared, as the others have to be rounded.
      const changed = nets.filter((net, index) => Number.isInteger(exact.nets[index]) && net !== exact.nets[index]);
      // Rounding may move the VAT of a rate, but by less than 2 rials.
      const isOff = vatByRate.some(([, vat], index) => Math.abs(vat - exact.vatByRate[index][1]) >= 2);
      // The document is on both sides just to be printed when a case fails. The discount is
      // compared only where one was typed, as otherwise both sides are 0.
      expect({ document, changed, isOff, shipping, total, discount: discountFlat && discount }).toEqual({
        ...{ document, changed: [], isOff: false, shipping: rest.shippingAmount, total: Math.trunc(exact.total) },
        discount: discountFlat,
      });
    }
  }
});
