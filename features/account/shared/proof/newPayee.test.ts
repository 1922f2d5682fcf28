import { namesNewCard, namesNewPayee } from './newPayee';

const card = 'Pay to 6104 3377-1234 5678.';

test.each([
  ['', card, true],
  ['', 'به کارت ۶۱۰۴.۳۳۷۷.۱۲۳۴.۵۶۷۸ واریز کنید', true],
  ['', 'کارت ۶۱۰۴ـ۳۳۷۷ـ۱۲۳۴ـ۵۶۷۸', true],
  ['', 'IR06 0120 0000 0000 1234 5678 90', true],
  ['', 'Deposit 110-455-1034567-1', true],
  ['', 'Pay at shop.example/pay', true],
  [card, card.replace('5678', '5679'), true],
  [card, 'Please pay within a week to 6104-3377-1234-5678', false],
  [card, '', false],
  ['', 'تلفن: ۰۹۱۲۱۲۳۴۵۶۷ - ۰۲۱۸۸۸۸۷۷۷۷', false],
  ['', 'Open 9:00 to 18:30, call +98 912 345 6789. Returns within 14 days.', false],
])('a text %j that becomes %j needs a proof: %s', (before, after, isNew) => {
  expect(namesNewPayee({ terms: before }, { terms: after }, ['terms'])).toBe(isNew);
});

test('a text on goods needs a proof only for a card or an account, not for a book’s number or a brand with a dot', () => {
  const needsProof = (name: string) => namesNewCard(undefined, { name }, ['name']);
  expect(['Dr.Oetker 978-600-119-123-4', 'IMEI 356938035643809', card].map(needsProof)).toEqual([false, false, true]);
});
