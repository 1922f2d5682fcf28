import { addToBasket, defaultTerm, isInBasket, sumOfTexts, toBillToPay, unconfirmedBills } from './basket';
import type { BillToPay } from '@/session/bankSession';
import { extractBillInfo, generateBillTitle, normalizeBillData } from './billInquiry';
import { billDay, billRows } from './billKinds';
import { getMobileOperator, getMobileOperatorApiSlug } from './mobileOperators';

test.each([
  ['09123456789', 'MCI'],
  ['+98 912 345 67 89', 'MCI'],
  ['9941234567', 'MCI'],
  ['9351234567', 'IRANCELL'],
  ['9411234567', 'IRANCELL'],
  ['9211234567', 'RIGHTEL'],
  ['9321234567', 'UNKNOWN'],
  ['', 'UNKNOWN'],
])('the number %s is one of %s', (mobile, operator) => expect(getMobileOperator(mobile)).toBe(operator));

test('a number of no operator is asked for at the first one', () =>
  expect(getMobileOperatorApiSlug('9321234567')).toBe('get-mci-mobile-bill-inquiry'));

test.each([
  ['شناسه قبض: 123 شناسه پرداخت: 456', { billId: '123', payId: '456' }],
  ['مبلغ 9000 ش ق 55', { billId: '55', payId: '' }],
  ['شناسه قبض: ۱۲۳', undefined],
  ['سلام', undefined],
])('the ids in "%s"', (copied, ids) => expect(extractBillInfo(copied)).toEqual(ids));

test('answers of all services become one kind of record', () => {
  expect(normalizeBillData({ amount: '120000', BillID: '7' }, 'GAS')).toEqual({
    Amount: 120000,
    BillID: '7',
    type: 'GAS',
  });
  expect(normalizeBillData({ amount: 1, Amount: 2 }, 'GAS')).toMatchObject({ amount: 1, Amount: 2 });
  const other = normalizeBillData({ amount: 5, type: 'TAX', paid: false }, 'OTHER_BILLS', { billId: '1', payId: '2' });
  expect(other).toEqual({ Amount: 5, paid: false, type: 'OTHER_BILLS', billId: '1', BillID: '1', payId: '2' });
  const terms = {
    MidTerm: { BillID: 'mid', amount: 0 },
    FinalTerm: { BillID: 'final', PaymentID: '3', Amount: '250' },
  };
  const phone = normalizeBillData(terms, 'MOBILE_PHONE');
  expect(phone).toMatchObject({ BillID: 'final', billId: 'final', MidTerm: { Amount: 0 } });
  expect(normalizeBillData({ MidTerm: terms.MidTerm }, 'MOBILE_PHONE').BillID).toBe('mid');
  expect(defaultTerm(phone)).toBe('FinalTerm');
  expect(toBillToPay(phone, 'FinalTerm')).toEqual({
    type: 'MOBILE_PHONE',
    BillID: 'final',
    PaymentID: '3',
    Amount: 250,
  });
  expect(toBillToPay(phone, 'MidTerm')).toBeUndefined();
  expect(toBillToPay({ ...other, paid: true })).toBeUndefined();
});

test('a saved bill is named after its kind and its place or number', () => {
  expect(generateBillTitle('GAS', { Address: 'خیابان ولیعصر' })).toBe('قبض گاز خیابان ولیعصر');
  expect(generateBillTitle('MOBILE_PHONE', { Address: 'x' }, '9121234567')).toBe('قبض موبایل 9121234567');
  expect(generateBillTitle('WATER', {})).toBe('قبض آب');
});

test('rows leave out what is missing, and money of 0', () => {
  const bill = {
    type: 'ELECTRICITY',
    Address: '',
    Amount: 0,
    TotalDays: 0,
    CurrentDate: '01/15/2025 00:00:00',
  } as const;
  expect(billRows(bill, billDay)).toEqual([
    { label: 'CURRENT_DATE', value: '1403/10/26' },
    { label: 'TOTAL_DAYS', value: '0' },
  ]);
  expect(billDay('1403/10/26')).toBe('1403/10/26');
});

const bill = (BillID: string, PaymentID: string): BillToPay => ({ type: 'GAS', BillID, PaymentID, Amount: 10 });
const named = (...ids: [billId: string, payId?: string][]) => ({
  responses: ids.map(([billId, payId]) => ({ response: { billId, payId } })),
});

test('the same bill is put into the basket once, a phone by one of its terms, and empty ids are no ids', () => {
  const bills = [bill('1', '2'), bill('', '')];
  expect(addToBasket(bills, { type: 'OTHER_BILLS', billId: '1', payId: '2' })).toBe(bills);
  expect(addToBasket(bills, bill('001', '02'))).toBe(bills);
  expect(addToBasket(bills, bill('1', '3'))).toHaveLength(3);
  expect(addToBasket(bills, bill('', ''))).toHaveLength(3);
  const terms = { MidTerm: { BillID: '1', PaymentID: '2' }, FinalTerm: { BillID: '3', PaymentID: '4' } };
  expect(addToBasket(bills, bill('3', '4'), terms)).toEqual([bill('', ''), bill('3', '4')]);
  expect(['1', '01', '10', ''].map((id) => isInBasket(bills, id))).toEqual([true, true, false, false]);
  expect(sumOfTexts(['120', '250', undefined, 30])).toBe(400);
});

test.each([
  ['all are named', named(['12', '7'], ['13', '8']), []],
  ['as many as there are, under other ids', named(['a'], ['b']), []],
  ['one is named, without leading zeros', named(['12', '7']), ['0013']],
  ['one is named without a pay id', named(['13']), ['0012']],
  ['an entry says nothing', { responses: [{}, {}] }, ['0012', '0013']],
  ['no answer', undefined, ['0012', '0013']],
])('bills that the bank has not confirmed: %s', (_, result, left) => {
  const basket = [bill('0012', '007'), bill('0013', '008')];
  expect(unconfirmedBills(basket, result).map(({ BillID }) => BillID)).toEqual(left);
});

test('a bill that stands in the basket twice is confirmed once', () =>
  expect(unconfirmedBills([bill('1', '2'), bill('1', '2')], named(['1', '2']))).toHaveLength(1));
