import { isCheckEligibleForPaymentAccounting } from './checkStatus';

test.each([
  ['RECEIVED', 'SENT_TO_BANK', 0, undefined, true],
  ['RECEIVED', 'SENT_TO_BANK', 1, undefined, false],
  ['ISSUED', 'DELIVERED', undefined, undefined, true],
  ['ISSUED', 'ISSUED', 0, 'RECEIVED', false],
  ['ISSUED', 'CLEARED', 0, undefined, false],
] as const)('a cheque %s %s with %s vouchers, asked for as %s, can pay: %s', (type, status, used, side, canPay) => {
  expect(isCheckEligibleForPaymentAccounting({ type, status, relatedVoucherCount: used }, side)).toBe(canPay);
});
