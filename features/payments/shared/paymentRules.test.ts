import type { ResolvedPostingPaths } from '@/api/chartOfAccounts';
import { businessStore } from '@/core/stores/business';
import { isCheckEligibleForPaymentAccounting } from '@/features/treasury/shared/checkStatus';
import {
  buildPaymentAccountApiPayload,
  calcInvoiceTotalAmount,
  calcRemaining,
  canBePaid,
  isPaymentAccountSlug2Valid,
  resolvePaymentAccountDataForSubmit,
} from './paymentRules';

const bank = { generalType: '1', subsidiaryType: '1000', detailedType: '1100', accountSlug: '1102' };
const cashBox = { ...bank, accountSlug: '1101', accountSlug2: 77 };
const resolvedPaths: ResolvedPostingPaths = { paths: { PAYMENT_CASH_MAIN: cashBox } };
const builtIn = { ...cashBox, accountSlug2: '3000000', defaultDebitCredit: 'DEBIT' };

test.each([
  [
    'the picked account, with its own side',
    { toVoucherItem: { ...bank, accountSlug2: { id: 42, name: 'Mellat' }, debitCredit: 'CREDIT' as const } },
    { ...bank, accountSlug2: '42', defaultDebitCredit: 'CREDIT' },
  ],
  [
    'the default, when what was picked has no account',
    { toVoucherItem: { ...bank, accountSlug: '' }, paymentAccountsDefault: { ...bank, accountSlug2: 5 } },
    { ...bank, accountSlug2: '5' },
  ],
  ['where the business keeps its cash', { resolvedPaths }, { ...builtIn, accountSlug2: '77' }],
  ['the built-in cash box', {}, builtIn],
])('a payment is booked on %s', (_name, chosen, sent) => {
  const account = resolvePaymentAccountDataForSubmit(chosen);
  expect(isPaymentAccountSlug2Valid(account.accountSlug2)).toBe(true);
  expect(buildPaymentAccountApiPayload(account, resolvedPaths)).toEqual(sent);
});

test('an account that names no cash box, bank account or cheque is refused', () => {
  const codes = [
    resolvePaymentAccountDataForSubmit({ toVoucherItem: bank }),
    resolvePaymentAccountDataForSubmit({ paymentAccountsDefault: { ...bank, accountSlug2: '' } }),
  ];
  expect(codes.map(({ accountSlug2 }) => isPaymentAccountSlug2Valid(accountSlug2))).toEqual([false, false]);
});

test.each([
  ['0', { totalInvoicePrice: 0, amountDue: 150, payments: 20 }, 130, 0, 0],
  ['2', { amountDue: 80 }, 80, 80, 0],
  ['2', { totalInvoicePrice: 99.99, payments: 49.99 }, 50, 99.99, 99.99],
  [undefined, { totalInvoicePrice: '10.125' }, 10.13, 10.125, 10.125],
  ['0', { totalInvoicePrice: 100, payments: 130 }, 0, 100, 100],
  // As all screens write it.
  ['0', { totalInvoicePrice: 1234.56 }, 1234, 1234.56, 1234.56],
])('with %s decimals, of %j there remains %d', (decimals, invoice, remaining, payable, receivable) => {
  const settings = businessStore.selectedBusinessSettings;
  businessStore.updateSelectedBusinessSettings({ ...settings, currencyDecimalPlaces: decimals as string });
  expect(calcRemaining(invoice)).toBe(remaining);
  expect(calcInvoiceTotalAmount(invoice, 'payable')).toBe(payable);
  expect(calcInvoiceTotalAmount(invoice, 'receivable')).toBe(receivable);
});

test.each([
  ['RECEIVED', 'SENT_TO_BANK', 0, undefined, true],
  ['RECEIVED', 'SENT_TO_BANK', 1, undefined, false],
  ['ISSUED', 'DELIVERED', undefined, undefined, true],
  ['ISSUED', 'ISSUED', 0, 'RECEIVED', false],
  ['ISSUED', 'CLEARED', 0, undefined, false],
] as const)('a cheque %s %s with %s vouchers, asked for as %s, can pay: %s', (type, status, used, side, canPay) => {
  expect(isCheckEligibleForPaymentAccounting({ type, status, relatedVoucherCount: used }, side)).toBe(canPay);
});

test.each([
  ['SELLER', { totalInvoicePrice: 100, payments: 30 }, true],
  ['VIEWER', { totalInvoicePrice: 100, payments: 30 }, false],
  // What is left is less than the business's amounts show.
  ['SELLER', { totalInvoicePrice: 100.4, payments: 100, state: 'PAID' }, false],
  ['SELLER', { totalInvoicePrice: 100, payments: 0, deleted: true }, false],
])('a %s is offered to enter a payment of %j: %s', (role, invoice, isOffered) => {
  businessStore.updateProfileBusinessList([{ companyId: businessStore.selectedBusinessId, role }]);
  expect(canBePaid(invoice)).toBe(isOffered);
});
