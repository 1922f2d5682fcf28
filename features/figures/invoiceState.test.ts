/*
 * Checks the marks, the remaining amount and the delivery state that are derived from an invoice's
 * stored state, payments, due date and delivery notes. The dates are set relative to the present,
 * because being overdue depends on the current day.
 */
import type { InvoiceState } from '@/api/invoices';
import { calculateRemainingAmount, getDeliveryNoteState, getInvoiceStateChips } from './invoiceState';

const DAY = 86_400_000;
const yesterday = Date.now() - DAY;
const tomorrow = Date.now() + DAY;
const today = new Date().setHours(0, 0, 0, 0);
const invoice = { _id: '1', invoiceNumber: 'INV1', totalInvoicePrice: 1000, items: [{ _id: '2', quantity: 5 }] };

// State and payments each suffice for a mark, so UNPAID with 400 paid gets two. A paid invoice
// gets no other payment mark, even when voided, and 1200 paid of 1000 leaves −200.
test.each<
  [InvoiceState, paid: number | undefined, due: number | undefined, isVoided: boolean, marks: string, remaining: string]
>([
  ['PAID', 1000, undefined, true, 'paid', '0'],
  ['PARTIAL_PAYMENT', 400, yesterday, false, 'PARTIAL_PAYMENT overdue', '600'],
  ['UNPAID', 0, yesterday, true, 'VOIDED UNPAID', '0'],
  ['UNPAID', 0, today, false, 'UNPAID', '1000'],
  ['UNPAID', 400, tomorrow, false, 'PARTIAL_PAYMENT UNPAID', '600'],
  ['UNPAID', 1200, yesterday, false, 'paid', '-200'],
  ['OVERDUE', undefined, tomorrow, false, 'UNPAID overdue', '1000'],
])('%s, %p of 1000 paid, due %p, voided %p: %s', (state, payments, dueDate, deleted, marks, remaining) => {
  const record = { ...invoice, state, payments, dueDate, deleted };
  expect(getInvoiceStateChips(record).join(' ')).toBe(`${marks} NOT_DELIVERED`);
  expect(calculateRemainingAmount(record)).toBe(remaining);
});

test('an invoice settled in decimal amounts has nothing left to pay', () => {
  // The payments add up to slightly more than 0.3, which must not show as a tiny remainder.
  expect(calculateRemainingAmount({ ...invoice, totalInvoicePrice: 0.3, payments: 0.1 + 0.2 })).toBe('0');
});

// Delivered quantities are summed over all notes and rounded to 6 places before they are compared
// with the 5 ordered.
test.each([
  [[], 'NOT_DELIVERED'],
  [[2, 2], 'PARTIALLY_DELIVERED'],
  [[2, 3], 'DELIVERED'],
  // In floating point this sum is slightly less than 5.
  [[4.1, 0.8, 0.1], 'DELIVERED'],
])('notes of %j units for 5 ordered: %s', (quantities, state) => {
  const deliveryNotes = quantities.map((submittedQuantity) => ({ submittedItems: [{ submittedQuantity }] }));
  expect(getDeliveryNoteState({ ...invoice, deliveryNotes })).toBe(state);
});
