/*
 * Checks what returned goods are worth when they come back in one or several steps. Each return is
 * valued as the difference between two running totals, so the helper hands over the earlier
 * quantities with every call.
 */
import { returnWorth, type BilledDocument } from './returnWorth';

/**
 * All lines share one id, so returned goods match each of them and fill them in order.
 */
const line = (facts: object) => ({ _id: 'a', quantity: 1, ...facts });

/** What each return is worth, one after the other. */
function returnsOf(document: BilledDocument, quantities: readonly number[], isInRials = false): number[] {
  return quantities.map((returnedQuantity, index) => {
    const earlier = quantities.slice(0, index).map((quantity) => ({ _id: 'a', returnedQuantity: quantity }));
    return returnWorth(document, { earlier, returned: [{ _id: 'a', returnedQuantity }], isInRials }).total;
  });
}

// Without shipping, only the line's 10 of the 20 VAT on the bill comes back, which makes 110. With
// the same goods on two lines, two pieces take 10 from the first and 20 from the second.
test.each<[string, BilledDocument, number[], number[]]>([
  [
    'a vase at half its price',
    { items: [line({ unitPrice: 1_500_000, taxable: 10 })], discountRate: 50 },
    [1],
    [825_000],
  ],
  [
    'VAT on the whole bill',
    { items: [line({ unitPrice: 60, taxable: 19 })], taxType: 'OVERALL_BILL', taxOverallBillPercent: 19 },
    [1],
    [82.8],
  ],
  [
    'three pieces, one by one',
    { items: [line({ unitPrice: 10, taxable: 19, quantity: 3 })], discountRate: 5 },
    [1, 1, 1],
    [11.31, 11.3, 11.31],
  ],
  ['what was given away', { items: [line({ unitPrice: 10, taxable: 19 })], discountRate: 100 }, [1], [0]],
  [
    'no shipping',
    {
      items: [line({ unitPrice: 100 })],
      shippingAmount: 100,
      shippingVatRate: 19,
      taxType: 'OVERALL_BILL',
      taxOverallBillPercent: 10,
    },
    [1],
    [110],
  ],
  [
    'the same goods on two lines',
    { items: [line({ unitPrice: 10 }), line({ unitPrice: 20, quantity: 2 })] },
    [2, 1],
    [30, 20],
  ],
])('%s comes back', (_what, document, quantities, worth) => {
  expect(returnsOf(document, quantities)).toEqual(worth);
});

test('in rials every return is whole, and together they are what was billed', () => {
  const document = { items: [line({ unitPrice: 100_001, quantity: 3, taxable: 10 })], discountRate: 50 };
  // The running totals 55,000.55, 110,001.1 and 165,001.65 become 55,000, 110,001 and 165,001
  // before they are subtracted, hence the odd rial in the middle.
  expect(returnsOf(document, [1, 1, 1], true)).toEqual([55_000, 55_001, 55_000]);
});
