/*
 * Checks what remains to be paid of a document, and how much of an overpayment has been used up.
 * The amounts are plain objects, so no store or backend is needed.
 */
import { remainingOf, usedCredit } from './amountDue';

test.each([
  ['something came back', { totalInvoicePrice: 1000, payments: 400, amountDue: 300 }, 300],
  ['it was paid before something came back', { totalInvoicePrice: 1000, payments: 1000, amountDue: 0 }, 0],
  ['it was paid beyond its total', { totalInvoicePrice: 1000, payments: 1200, amountDue: 0 }, -200],
  ['all came back after a part was paid', { totalInvoicePrice: 100, payments: 40, returned: 100, amountDue: 0 }, -40],
  [
    'what was paid too much has paid an old debt',
    { totalInvoicePrice: 100, payments: 140, amountDue: 0, credit: 0 },
    0,
  ],
  ['some of that is left', { totalInvoicePrice: 100, payments: 140, amountDue: 0, credit: 10 }, -10],
  ['the server has yet to count a payment', { totalInvoicePrice: 1000, payments: 600, amountDue: 1000 }, 400],
  ['the server tells no amount due', { totalInvoicePrice: '1000', payments: '400', amountDue: null }, 600],
  ['there is no total', { totalInvoicePrice: 0, payments: 20, amountDue: 150 }, 130],
])('what remains of a document when %s', (_name, document, remaining) => {
  // `toBe` tells 0 from -0, so a credit of 0 must come out as plain 0.
  expect(remainingOf(document)).toBe(remaining);
});

test('a document adds up with what was paid back of it', () => {
  const returned = { totalInvoicePrice: 100, payments: 100, returned: 30, amountDue: 0 };
  expect([usedCredit(returned), usedCredit({ ...returned, credit: 30 })]).toEqual([0, 0]);
  // 100 less 30 returned and 100 paid is 30 too much. With 10 of it left, 20 were used, and with
  // none left all 30.
  expect([usedCredit({ ...returned, credit: 10 }), usedCredit({ ...returned, credit: 0 })]).toEqual([20, 30]);
  expect(usedCredit({ totalInvoicePrice: 100, payments: 60, amountDue: 40, credit: 0 })).toBe(0);
});
