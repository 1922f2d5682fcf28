import type { Item, ItemVariant } from '@/api/items';
import type { VatAccount } from '@/api/registers';
import { changeLine, toPickedLine } from './editor/formLine';
import { toDocumentLine } from './pickedItems';

const vat = (vatRate: number): VatAccount => ({
  _id: `vat${vatRate}`,
  companyId: 'c',
  vatName: '',
  vatRate,
  accCode: vatRate,
});
const shirt: Item = {
  _id: 'shirt',
  type: 'PRODUCT',
  name: 'Shirt',
  taxable: '9%',
  purchaseTaxable: 10,
  discountRate: 10,
};
const medium: ItemVariant = { id: 'm', variantInfo: { SIZE: 'M' }, unitPrice: 200, purchaseUnitPrice: 120 };

// Zero or missing figures of a variant leave the item's own in place. Sold: 200 less 10% is 180,
// and 9% tax makes 196.2. A flat 50 goes before the item's 10%: 150 with tax is 163.5. Bought: 120
// with 10% tax is 132, without the sales discount.
test.each([
  ['sold, with the item’s own discount', medium, false, { unitPrice: '200', discountRate: '10', totalPrice: '196.2' }],
  [
    'sold, with one of its own',
    { ...medium, discountFlat: 50, discountRate: 0 },
    false,
    { discountFlat: '50', totalPrice: '163.5' },
  ],
  ['bought', medium, true, { unitPrice: '120', discountRate: '', taxable: '10', vatId: 'vat10', totalPrice: '132' }],
  ['bought, without a price of buying', { ...medium, purchaseUnitPrice: 0 }, true, { unitPrice: '200' }],
])('a variant that is %s', (_what, variant, isPurchase, line) => {
  const picked = toPickedLine(toDocumentLine(shirt, variant, [vat(0), vat(9), vat(10)], isPurchase), isPurchase);
  expect(picked).toMatchObject({ _id: 'shirt', variantId: 'm', quantity: '1', ...line });
});

test.each([
  [[80, 80], '80'],
  [[80, 90], '0'],
])('an appointment whose times cost %j is billed at %s', (prices, unitPrice) => {
  const appointmentPlans = prices.map((price, day) => ({ day, price }));
  const tasting: Item = { _id: 'tasting', type: 'APPOINTMENT', name: 'Tasting', taxable: 0, appointmentPlans };
  expect(toDocumentLine(tasting, undefined, [], false)).toMatchObject({ unitPrice, totalPrice: unitPrice });
});

// A flat discount counts per unit: 2 × (100 − 101) = −2. A total below zero is still shown, with
// the discount flagged; text that is no number empties the total.
test.each([
  [{ discountRate: '100' }, '0', []],
  [{ discountRate: '101' }, '-2', ['discountRate']],
  [{ discountFlat: '100' }, '0', []],
  [{ discountFlat: '101' }, '-2', ['discountFlat']],
  [{ discountFlat: '10..5' }, '', ['discountFlat']],
  [{ unitPrice: '0', discountFlat: '5' }, '-10', ['discountFlat']],
  [{ quantity: 'x' }, '', ['quantity']],
])('the figures %j make %s, with %j to be mended', (patch, totalPrice, wrong) => {
  const line = toPickedLine(toDocumentLine({ ...shirt, discountRate: 0, taxable: 0 }, undefined, [], false), false);
  const plain = changeLine(line, { unitPrice: '100', quantity: '2' });
  const changed = changeLine(plain, patch);
  expect(changed.totalPrice).toBe(totalPrice);
  expect(Object.entries(changed.errors).flatMap(([field, isWrong]) => (isWrong ? field : []))).toEqual(wrong);
  // Putting the earlier values back must clear the flags.
  expect(Object.values(changeLine(changed, plain).errors)).not.toContain(true);
});
