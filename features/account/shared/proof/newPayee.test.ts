import { namesCardOnItem, namesNewPayee } from './newPayee';

const card = 'Pay to 6104 3377-1234 5678.';

test.each([
  ['', card, true],
  ['', 'به کارت ۶۱۰۴.۳۳۷۷.۱۲۳۴.۵۶۷۸ واریز کنید', true],
  ['', 'کارت ۶۱۰۴ـ۳۳۷۷ـ۱۲۳۴ـ۵۶۷۸', true],
  ['', 'IR06 0120 0000 0000 1234 5678 90', true],
  ['', 'Pay to NL91 ABNA 0417 1643 00', true],
  ['', 'Deposit 110 - 455 - 1034567 - 1', true],
  ['', 'Pay at shop.example/pay', true],
  [card, card.replace('5678', '5679'), true],
  [card, 'Please pay within a week to 6104-3377-1234-5678', false],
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
])('an item that says %j leads customers to a card or an account: %s', (name, isCard) => {
  expect(namesCardOnItem(undefined, { name })).toBe(isCard);
  expect(namesCardOnItem(undefined, { name: '', unit: name })).toBe(isCard);
  const availableVariants = [{ variantInfo: { colour: name } }];
  expect(namesCardOnItem(undefined, { name: '', availableVariants })).toBe(isCard);
  expect(namesCardOnItem({ name }, { name: `New: ${name}` })).toBe(false);
});
