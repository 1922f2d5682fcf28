/*
 * Checks that purchase lines, whose figures come as strings or numbers, give the totals the shared
 * arithmetic reckons.
 */
import {
  calculatePurchaseInvoiceTotal,
  calculatePurchaseRawSubTotal,
  itemTotalPurchasePrice,
} from './purchaseArithmetic';

test('a purchase is reckoned like a sale', () => {
  // First line: 300 less 10% is 270, with 9% VAT 294.3. Second: the flat 5 beats the 50% rate, so
  // 75 with 10% VAT gives 82.5.
  const items = [
    { purchaseQuantity: '2', purchaseUnitPrice: '150', purchaseDiscountRate: '10', purchaseTaxable: '9' },
    {
      ...{ purchaseQuantity: 1, purchaseUnitPrice: 80, purchaseDiscountFlat: 5 },
      ...{ purchaseDiscountRate: 50, purchaseTaxable: 10 },
    },
  ];
  const bill = { items, discountRate: '5', shippingAmount: '50', shippingVatRate: 9 };
  expect(calculatePurchaseInvoiceTotal(bill)).toBe(412.47);
  expect(calculatePurchaseRawSubTotal({ items })).toBe(376.8);
  expect(itemTotalPurchasePrice(items[0])).toBe(294.3);
});
