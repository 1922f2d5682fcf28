/*
 * Checks the way from entered lines to a bill's totals, its VAT by rate and the worth of its
 * returns against figures reckoned by hand. Several of the functions read the tax settings and the
 * currency from the selected business in a shared store, so each test starts from the defaults and
 * sets what it needs before it reckons.
 */
import { businessStore } from '@/core/stores/business';
import { defaultBusinessSettings } from '@/core/stores/businessDefaults';
import { getInvoiceDisplayTaxBreakdownTotals } from '@/showcase/parked/functions';
import * as core from './documentArithmetic';
import type { ReckonedDocument, ReckonedLine } from './documentFigures';
import { deliveryTotalPrice, invoiceItemsCount } from './linePrices';

/**
 * The first line nets 2 × (150 − 15) = 270. On the second the flat 5 beats the 50 percent, so it
 * nets 75.
 */
const lines: ReckonedLine[] = [
  { quantity: '2', unitPrice: '150', discountRate: '10', taxable: '9' },
  { quantity: 1, unitPrice: 80, discountFlat: 5, discountRate: 50, taxable: 10 },
];
const bill: ReckonedDocument = { items: lines, discountRate: '5', shippingAmount: '50', shippingVatRate: 9 };
const untaxed = { ...bill, items: lines.map((line) => ({ ...line, taxable: 0 })) };
const lineOf = (unitPrice: number): ReckonedLine => ({ quantity: 1, unitPrice });

// The store outlives a test: the 9 percent on the whole bill that one test sets would otherwise
// raise the totals of the next.
beforeEach(() => businessStore.updateSelectedBusinessSettings(defaultBusinessSettings()));

test('a bill with every kind of discount, two rates of VAT and shipping is what one reckons by hand', () => {
  expect(core.figuresOf(bill)).toMatchObject({ nets: [270, 75], netSum: 345, discount: 17.25, shares: [13.5, 3.75] });
  // After their shares of the discount the lines net 256.5 and 71.25, and with VAT of 23.09 and
  // 7.13 they come to 279.59 + 78.38.
  expect(core.calculateInvoiceSubTotal(bill)).toBe(357.97);
  expect(core.calculateRawSubTotal(bill)).toBe(376.8);
  expect(core.calculateInvoiceTotal(bill)).toBe(412.47);
  expect(getInvoiceDisplayTaxBreakdownTotals(bill)).toEqual({
    grandTotalExclTax: 377.75,
    grandTotalInclTax: 412.47,
    grandTotalVat: 34.72,
    // The VAT on shipping is counted with the lines of the same rate.
    vatTotalsByRate: [
      [9, 27.59],
      [10, 7.13],
    ],
  });
  // Each figure per unit is rounded by itself, so 2 × 139.79 gives 279.58, a cent less than
  // lineTotal.
  expect(core.getLineUnitBreakdown(lines[0], 13.5)).toEqual({
    quantity: 2,
    originalUnitPrice: 150,
    discountPerUnit: 15,
    invoiceDiscountSharePerUnit: 6.75,
    vatPerUnit: 11.55,
    vatRate: 9,
    calculatedUnitPrice: 139.79,
    lineTotal: 279.59,
  });
});

test('VAT on the whole bill comes from the document, else from the business', () => {
  const ofBill = { taxType: 'OVERALL_BILL', taxOverallBillPercent: 9 };
  // The rate applies to the discounted nets and the shipping, both without VAT: 9 percent of
  // 377.75 is 34, added to 327.75 + 50 + 4.5.
  expect(core.calculateInvoiceTotal({ ...untaxed, ...ofBill })).toBe(416.25);
  expect(getInvoiceDisplayTaxBreakdownTotals({ ...untaxed, ...ofBill }).vatTotalsByRate).toEqual([[9, 38.5]]);

  businessStore.updateSelectedBusinessSettings({ ...defaultBusinessSettings(), ...ofBill });
  expect(core.calculateOverallBillVatAmount(untaxed)).toBe(34);
  expect(core.calculateOverallBillVatAmount({ ...untaxed, taxType: '' })).toBe(0);
  expect(core.calculateOverallBillVatAmount({ ...untaxed, taxOverallBillPercent: '' })).toBe(0);
  // Without lines there is no VAT on the bill, even with shipping and a rate from the business.
  expect(core.calculateOverallBillVatAmount({ shippingAmount: 100 })).toBe(0);
});

// In the first case the rounded shares 0.29, 0.86 and 0.86 make 2.01, so the first of the largest
// lines gives up a cent. A text that is no number counts as 0 and lets the percentage apply, and
// nets that add up to 0 share nothing.
test.each([
  [[10, 30, 30], { discountFlat: 2 }, [0.29, 0.85, 0.86]],
  [[10, 30, 30], { discountFlat: 4, discountRate: 50 }, [0.57, 1.72, 1.71]],
  [[10, 10, 10], { discountFlat: '10' }, [3.34, 3.33, 3.33]],
  [[300, 100], { discountFlat: 'ten', discountRate: 25 }, [75, 25]],
  [[-5, 5], { discountFlat: 3 }, [0, 0]],
  [[], { discountFlat: 3 }, []],
])('lines of %j share the discount %j to the cent: %j', (prices, discount, shares) => {
  expect(core.distributeInvoiceDiscount({ items: prices.map(lineOf), ...discount })).toEqual(shares);
});

test('a discount above the lines shows in the total, and as nothing on a line', () => {
  const tooMuch = { items: [lineOf(10)], discountFlat: 15 };
  expect(core.calculateInvoiceTotal(tooMuch)).toBe(-5);
  expect(core.lineTotalAfterInvoiceShare(lineOf(10), 15)).toBe(0);
});

test('a return is worth what the customer was credited, and else what was billed for it', () => {
  businessStore.updateSelectedBusinessSettings({ ...defaultBusinessSettings(), currencyCode: 'EUR' });
  const items = [{ _id: 'a', quantity: 3, unitPrice: 10, taxable: 19 }];
  const one = { items: [{ _id: 'a', returnedQuantity: 1 }] };
  // The credited 11.9 stands as it is, but later returns build on the returned quantities: two
  // pieces are worth 22.61 and one 11.31, which leaves 11.3 for the second.
  const returns = core.withReturnTotals({ items, discountRate: 5 }, [{ ...one, totalPrice: 11.9 }, one, one, {}]);
  expect(returns.map(({ totalPrice }) => totalPrice)).toEqual([11.9, 11.3, 11.31, 0]);
});

test('what is delivered is priced by its own quantity, at the prices of the lines', () => {
  const line = { quantity: 9, unitPrice: 10, discountRate: 33.333 };
  // The delivered 3 replaces the line's 9, and the discount is rounded per unit: 3 × (10 − 3.33).
  expect(deliveryTotalPrice([{ ...line, submittedQuantity: '3' }])).toBe(20.01);
  expect(invoiceItemsCount(['2', '', 'x', '1.5'].map((quantity) => ({ quantity })))).toBe(3.5);
});
