import type { CardBean } from '@/api/bankCards';
import type { AccountingBankAccount } from '@/api/registers';
import { bankSession } from '@/session/bankSession';
import { bankAccountOf } from './bankAccountOf';

const accounts = [
  { accountNumber: '', cardNumber: '' },
  { accountNumber: '5412087369' },
  { accountNumber: '110.455.1034567.1' },
  { accountNumber: 'IR12 0970 0000 1104 5610 3456 71' },
  { accountNumber: '', cardNumber: '۶۲۹۹-۴۱۰۰-۰۰۰۰-۰۰۱۲' },
] as AccountingBankAccount[];

test.each([
  ['its number, written otherwise', '110-455-1034567-1', 2],
  ['its IBAN', 'IR560970000011045510345671', 2],
  ['its number, where the books have the IBAN', '110-456-1034567-1', 3],
  ['one of its cards', '110-455-1034567-2', 4],
  ['nothing that the books know', '110-810-1034567-1', -1],
  ['no number', undefined, -1],
  ['no digits', '-', -1],
])('a deposit’s account in the books is found by %s', (_case, deposit, place) => {
  bankSession.set('allCards', [{ pan: '6299410000000012', depositNumber: '110.455.1034567.2' } as CardBean]);
  expect(accounts.indexOf(bankAccountOf(accounts, deposit)!)).toBe(place);
});
