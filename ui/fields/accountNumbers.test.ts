/*
 * Checks that typed or pasted numbers are normalised, and that the bank is found from the
 * normalised form.
 */
import { getBankNameCard, getBankNameIban, readCardNumber, readIban } from './accountNumbers';

// A bank needs six digits: 6393-47 has one, 6393-4 not yet.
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

// "IR" is put before digits or nothing; a foreign first letter stays without it, or "TR" could
// never be typed.
test.each([
  ['ir82 097 0', 'IR820970', 'orsana'],
  ['I۸۲۰', 'IR820', null],
  ['', 'IR', null],
  ['IBAN: ir82 097', 'IR82097', 'orsana'],
  // Typed letter by letter, and pasted behind the "IR" of an empty field.
  ['T', 'T', null],
  ['IRT', 'T', null],
  ['TR33 0176 1005 1978 6457 8413 26', 'TR330176100519786457841326', null],
  ['IRTR330176100519786457841326', 'TR330176100519786457841326', null],
  ['GB29 NWBK 6016', 'GB29NWBK6016', null],
])('the IBAN %s becomes %s', (typed, iban, bank) => {
  expect(readIban(typed)).toBe(iban);
  expect(getBankNameIban(iban)).toBe(bank);
});
