/*
 * Checks how a picked item becomes a document line: first the search for the VAT account of its
 * rate, then the amounts as texts with a total that already holds the VAT.
 */
import type { VatAccount } from '@/api/registers';
import { createSimplifiedItem, withVatAccount } from './documentLines';

const vat = (vatRate: number) => ({ _id: `vat${vatRate}`, vatRate, accCode: 1000 + vatRate }) as VatAccount;

// The account is found by its rate, not its place in the list, and a missing rate is looked up as
// 0. An unmatched 9.5 stays 9.5 instead of moving to a neighbouring rate.
test.each([
  ['9%', [vat(0), vat(9), vat(10)], { taxable: 9, vatId: 'vat9', vatAccCode: 1009 }],
  [9.5, [vat(9), vat(10)], { taxable: 9.5 }],
  [undefined, [vat(9), vat(0)], { taxable: 0, vatId: 'vat0', vatAccCode: 1000 }],
  [0, [vat(9)], { taxable: 0 }],
  [7, [], { taxable: 7 }],
])('an item of rate %s is billed by the account of that rate, or without one', (taxable, vatList, billed) => {
  expect(withVatAccount({ taxable }, vatList)).toEqual(billed);
});

// The flat 300 beats the 10 percent and leaves 700. Without a VAT rate the sale's total stays
// empty.
test.each([
  [
    { unitPrice: 1000, taxable: '9%', discountRate: 10 },
    { totalPrice: '981', taxable: '9', discountRate: '10' },
  ],
  [
    { unitPrice: 1000, taxable: 0, discountRate: 10, discountFlat: 300 },
    { totalPrice: '700', quantity: '1' },
  ],
  [
    { unitPrice: 12.5, taxable: 10, quantity: 3, discountFlat: 0.5 },
    { totalPrice: '39.6', unitPrice: '12.5' },
  ],
  // Each unit's discount is rounded, as on the document.
  [
    { unitPrice: 10, taxable: 9, quantity: 3, discountRate: 33.333 },
    { totalPrice: '21.81', quantity: '3' },
  ],
  [{ unitPrice: 5 }, { totalPrice: '', taxable: undefined, purchaseUnitPrice: '0', purchaseTotalTax: '0' }],
])('%j becomes a line of %j', (item, line) => {
  expect(createSimplifiedItem({ _id: 'a', ...item })).toMatchObject(line);
  expect(createSimplifiedItem(item)).toBeUndefined();
});
