import type { Estimate } from '@/api/estimates';
import type { InvoiceItem } from '@/api/invoices';
import { createEstimateVoucherInfo } from './estimateVoucher';

const product: InvoiceItem = {
  _id: 'item',
  type: 'PRODUCT',
  accCode: 1001,
  unitPrice: 100,
  quantity: 2,
  discountFlat: 10,
  taxable: 9,
  totalPrice: 196.2,
};
const service: InvoiceItem = {
  ...product,
  type: 'SERVICE',
  accCode: 90,
  taxable: 0,
  discountFlat: 0,
  discountRate: 10,
  totalPrice: 180,
};
const variants = [{ id: 'v', unitPrice: 120 }] as InvoiceItem['availableVariants'];
const estimate = { _id: 'estimate', estimateNumber: 'EST1', customerInfo: { accCode: 2001 } };
const books = { companyId: 'business', companyFinancialYearId: 'year' };

/** Each line as its account, the code in its register, and its amount, below 0 for a debit. */
const linesOf = (
  document: Partial<Estimate>,
  paths?: Parameters<typeof createEstimateVoucherInfo>[2],
  isInRials = false,
) =>
  createEstimateVoucherInfo({ ...estimate, ...document }, 'of', paths, { ...books, isInRials }).voucherItems.map(
    ({ accountSlug, accountSlug2, creditAmount = 0, debitAmount = 0 }) => [
      accountSlug,
      accountSlug2,
      creditAmount! - debitAmount!,
    ],
  );

test.each<[string, Partial<Estimate>, unknown[]]>([
  [
    'discounts, shipping and all VAT',
    { items: [product], discountFlat: 20, shippingAmount: 50 },
    [
      ['11101', 1001, 200],
      ['11102', undefined, -40],
      ['3301', undefined, 14.4],
      ['7101', undefined, 50],
      ['1201', 2001, -224.4],
    ],
  ],
  [
    'a rate on the nets, and no VAT where there is none',
    { items: [service], discountRate: 10 },
    [
      ['7102', 90, 200],
      ['7104', undefined, -20],
      ['11102', undefined, -18],
      ['1201', 2001, -162],
    ],
  ],
  [
    'the lines of one item together, appointments as services, and the lowest code first',
    { items: [product, { ...service, type: 'APPOINTMENT' }, product] },
    [
      ['7102', 90, 200],
      ['11101', 1001, 400],
      ['7104', undefined, -20],
      ['11102', undefined, -40],
      ['3301', undefined, 32.4],
      ['1201', 2001, -572.4],
    ],
  ],
  [
    'the price of the variant, or the one to which it was raised',
    {
      items: [
        { ...product, variantId: 'v', availableVariants: variants },
        { ...product, accCode: 1002, variantId: 'v', availableVariants: variants, unitPrice: 160, totalPrice: 327 },
      ],
    },
    [
      ['11101', 1001, 240],
      ['11101', 1002, 300],
      ['11102', undefined, -60],
      ['3301', undefined, 43.2],
      ['1201', 2001, -523.2],
    ],
  ],
  [
    'no VAT for goods without any, whatever is lost in rounding what they weigh',
    {
      items: [1001, 1002].map((accCode) => ({
        ...product,
        accCode,
        quantity: 2.501,
        unitPrice: 4,
        discountFlat: 2,
        taxable: 0,
        totalPrice: 5,
      })),
    },
    [
      ['11101', 1001, 10],
      ['11101', 1002, 10],
      ['11102', undefined, -10],
      ['1201', 2001, -10],
    ],
  ],
])('an estimate enters %s', (_what, document, lines) => {
  expect(linesOf(document)).toEqual(lines);
});

test.each<[string, Partial<Estimate>, unknown[]]>([
  [
    'half of an odd price',
    { items: [{ ...product, quantity: 1, unitPrice: 1_000_001, discountFlat: 0, taxable: 0, totalPrice: 1_000_001 }] },
    [
      ['11101', 1001, 1_000_001],
      ['11102', undefined, -500_001],
      ['1201', 2001, -500_000],
    ],
  ],
  [
    'VAT on half of a price',
    { items: [{ ...product, quantity: 1, unitPrice: 1115, discountFlat: 0, totalPrice: 1215.35 }] },
    [
      ['11101', 1001, 1115],
      ['11102', undefined, -558],
      ['3301', undefined, 50],
      ['1201', 2001, -607],
    ],
  ],
])('in rials an estimate enters %s in whole ones', (_what, document, lines) => {
  expect(linesOf({ ...document, discountRate: 50 }, undefined, true)).toEqual(lines);
});

test('roles that the business leads to one account share a line', () => {
  const path = { generalType: '8', subsidiaryType: '1', detailedType: '2', accountSlug: '3' };
  const paths = { INVOICE_SERVICE_SALE_DISCOUNT: path, INVOICE_PRODUCT_SALE_DISCOUNT: path };
  const lines = linesOf({ items: [product, service] }, { paths });
  expect(lines).toContainEqual(['3', undefined, -40]);
  expect(lines).toHaveLength(5);
});
