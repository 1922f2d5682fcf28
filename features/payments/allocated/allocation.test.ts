import { businessStore } from '@/core/stores/business';
import { allocationError, buildFifoAllocationByInvoiceId, fifoShares, totalsOfAllocation } from './allocation';

const invoice = (id: string, remaining: number, createDate = 1) => ({
  _id: id,
  invoiceNumber: id,
  createDate,
  totalInvoicePrice: remaining,
  payments: 0,
});

test('the oldest invoices are paid first, and what is left is an advance', () => {
  const rows = [
    { invoiceId: 'newest', remaining: 100, createDate: 3 },
    { invoiceId: 'first', remaining: 100, createDate: 1 },
    { invoiceId: 'second', remaining: 100, createDate: 1 },
  ];
  const spread = (total: number) => buildFifoAllocationByInvoiceId(total, rows);
  expect(spread(250)).toEqual({ first: 100, second: 100, newest: 50 });
  expect(spread(80)).toEqual({ first: 80, second: 0, newest: 0 });
  const invoices = rows.map(({ invoiceId }) => invoice(invoiceId, 100));
  expect(totalsOfAllocation(400, invoices, spread(400))).toMatchObject({ allocated: 300, advance: 100 });
});

test.each([
  // Amounts are compared as numbers: as texts, 1100 would be less than 200.
  { total: 1000, shares: [200, 900], isWithinTotal: false },
  { total: 99.99, shares: [49.99, 50], advance: 0 },
  { total: 100, shares: [50, 50.0001] },
  { total: 100, shares: [50, 50.0002], isWithinTotal: false },
  { total: 5000, shares: [1000.0005, 0], advance: 3999.9995 },
  { total: 5000, shares: [1000.002, 0], isWithinInvoices: false, advance: 3999.998 },
  { total: 10, shares: [0, 0.0005], sent: 0, advance: 9.9995 },
  { total: 987_654_321_199, shares: [0, 0], advance: 987_654_321_199 },
])('$total spread as $shares', ({ total, shares, isWithinTotal = true, isWithinInvoices = true, ...expected }) => {
  const invoices = [invoice('one', 1000), invoice('other', 1000)];
  const totals = totalsOfAllocation(total, invoices, { one: shares[0], other: shares[1] });
  expect(totals).toMatchObject({ isWithinTotal, isWithinInvoices, advance: expected.advance ?? 0 });
  expect(totals.allocations).toHaveLength(expected.sent ?? shares.filter(Boolean).length);
});

test('what an invoice gets is money up to what remains; the shares that the app reckons are fine', () => {
  const settings = businessStore.selectedBusinessSettings;
  businessStore.updateSelectedBusinessSettings({ ...settings, currencyDecimalPlaces: '2' });
  const old = invoice('old', 528_440.37);
  const next = invoice('next', 1_000_000, 2);
  const shares = fifoShares(1_000_000, [next, old]);
  expect(shares).toEqual({ old: '528440.37', next: '471559.63' });
  expect(allocationError(next, shares.next, shares.next)).toBeUndefined();
  expect(allocationError(old, '528440.37')).toBeUndefined();
  expect(allocationError(next, '12.5', shares.next)).toBe('RIALS_HAVE_NO_DECIMALS');
  expect(allocationError(next, '1000001', shares.next)).toBe('PAYMENT_EXCEEDS_INVOICE_AMOUNT');
});
