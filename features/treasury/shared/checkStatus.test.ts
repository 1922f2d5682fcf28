import { hasRoom, isCheckEligibleForPaymentAccounting } from './checkStatus';

test.each([
  ['RECEIVED', 'SENT_TO_BANK', 0, undefined, true],
  ['RECEIVED', 'SENT_TO_BANK', 1, undefined, false],
  ['ISSUED', 'DELIVERED', undefined, undefined, true],
  ['ISSUED', 'ISSUED', 0, 'RECEIVED', false],
  ['ISSUED', 'CLEARED', 0, undefined, false],
] as const)('a cheque %s %s with %s vouchers, asked for as %s, can pay: %s', (type, status, used, side, canPay) => {
  expect(isCheckEligibleForPaymentAccounting({ type, status, relatedVoucherCount: used }, side)).toBe(canPay);
});

test('a server that doesn’t tell what is left of cheques leaves it to their status', () => {
  const check = { type: 'ISSUED', status: 'ISSUED' } as const;
  expect([check, { ...check, status: 'CLEARED' } as const].map((one) => hasRoom(one, 'CREDIT'))).toEqual([true, false]);
  expect(hasRoom({ ...check, room: { DEBIT: 5, CREDIT: 0 } }, 'CREDIT')).toBe(false);
});
