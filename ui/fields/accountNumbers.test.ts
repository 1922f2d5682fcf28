import { getBankNameCard, getBankNameIban, readCardNumber, readIban } from './accountNumbers';

test.each([
  ['۶۰۳۷ ۹۹۱۲ ۳۴۵۶ ۷۸۹۰', '6037-9912-3456-7890', 'melli'],
  ['6393a47', '6393-47', 'pasargad'],
  ['6393-4', '6393-4', null],
  ['60379912345678901', undefined, null],
  ['٣', '', null],
])('the card number %s becomes %s', (typed, cardNumber, bank) => {
  expect(readCardNumber(typed)).toBe(cardNumber);
  expect(getBankNameCard(cardNumber)).toBe(bank);
});

test.each([
  ['ir82 097 0', 'IR820970', 'orsana'],
  ['I۸۲۰', 'IR820', null],
  ['', 'IR', null],
])('the IBAN %s becomes %s', (typed, iban, bank) => {
  expect(readIban(typed)).toBe(iban);
  expect(getBankNameIban(iban)).toBe(bank);
});
