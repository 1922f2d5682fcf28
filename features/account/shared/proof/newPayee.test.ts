import { namesNewPayee, newAccountsIn, newPayeesInDocument } from './newPayee';

const card = 'Pay to 6104 3374-5128 7633.';

test.each([
  ['', card, true],
  ['', 'به کارت ۶۱۰۴.۳۳۷۴.۵۱۲۸.۷۶۳۳ واریز کنید', true],
  ['', 'کارت ۶۱۰۴ـ۳۳۷۴ـ۵۱۲۸ـ۷۶۳۳', true],
  ['', 'IR49 0170 0000 0000 1234 5678 90', true],
  ['', 'Pay to NL91 ABNA 0417 1643 00', true],
  ['', 'Deposit 110 - 455 - 1034567 - 1', true],
  ['', 'Pay at shop.example/pay', true],
  ['', 'Pay to 6104    3374 ... 5128\n\n\n\n7633', true],
  ['', 'Write your address with the order.Please call Dr.Oetker at info@shop.example. 10 p.m.', false],
  ['', 'All prices excl.VAT. Tel.no 021 8888 7777', false],
  ['', 'Pay at Toranj.com.', true],
  ['', '1200 1500 1800 2000', false],
  [card, card.replace('5128 7633', '5129 7632'), true],
  [card, 'Please pay within a week to 6104-3374-5128-7633', false],
  [card, '', false],
  ['', 'تلفن: ۰۹۱۲۱۲۳۴۵۶۷ - ۰۲۱۸۸۸۸۷۷۷۷', false],
  ['', 'تلفن: ۰۲۱-۸۸۸۸۷۷۷۷ ۰۲۱-۸۸۸۸۷۷۷۸\n۰۲۱ ۸۸۸۸ ۷۷۷۹ +98 21 8888 7777', false],
  ['', '2026/01/01-2026/01/15, 9:00-13:00, 16:00-20:00: 1,200,000 / 1,500,000. Write to info@shop.example', false],
  ['', 'Open 9:00 to 18:30, call +98 912 345 6789. Returns within 14 days.', false],
])('a text %j that becomes %j needs a proof: %s', (before, after, isNew) => {
  expect(namesNewPayee({ terms: before }, { terms: after }, ['terms'])).toBe(isNew);
});

test.each([
  ['کارت ۶۱۰۴ـ۳۳۷۴ـ۵۱۲۸ـ۷۶۳۳', true],
  ['10 6104337451287633', true],
  ['شبا ۴۹۰۱۷۰۰۰۰۰۰۰۰۰۱۲۳۴۵۶۷۸۹۰', true],
  ['Pay to NL91ABNA0417164300', true],
  ['Dr.Oetker 978-600-119-123-4', false],
  ['IMEI 356938035643809', false],
  ['SIM 8998201123456789012', false],
  ['36 37 38 39 40 41 42 43 44 45 46 47', false],
])('a text %j leads customers to a card or an account: %s', (name, isCard) => {
  expect(newAccountsIn(undefined, { name }, ['name'])).toHaveLength(Number(isCard));
  expect(newAccountsIn({ name }, { name: `New: ${name}` }, ['name'])).toEqual([]);
});

test('a stored document may say where a parcel is', () => {
  const tracking = { notes: 'https://post.example/123' };
  expect(newPayeesInDocument({}, tracking)).toEqual([]);
  expect(newPayeesInDocument({}, { paymentDescription: tracking.notes })).toHaveLength(1);
});
