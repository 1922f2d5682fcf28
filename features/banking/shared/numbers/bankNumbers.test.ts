import { convertBankDateToMiliseconds, convertMillisecondsToBankDate } from '@/ui/dates/bankDates';
import { addSpaces, cardExpiry, expDateOf, isPeloraDeposit } from './bankNumbers';

test('bank dates are read in the zone that they name, and written in UTC', () => {
  const instant = Date.UTC(2023, 10, 14, 22, 13, 20);
  expect(convertBankDateToMiliseconds('2023-11-15T01:43:20IRST')).toBe(instant);
  expect(convertBankDateToMiliseconds('2023-11-15T01:43:20IRDT')).toBe(instant - 3_600_000);
  expect(convertBankDateToMiliseconds(undefined)).toBe('');
  expect(convertMillisecondsToBankDate(instant + 999)).toBe('2023-11-14T22:13:20');
  expect(convertMillisecondsToBankDate(0)).toBe('');
});

test('a card’s expiry is what is printed on it, wherever the phone is', () => {
  // Midnight in Tehran of 1 Mehr 1406 is still Shahrivar in UTC.
  expect(cardExpiry({ expireDate: '2027-09-23T00:00:00IRST' })).toEqual({ year: '06', month: '07' });
  expect(cardExpiry({})).toEqual({ year: '', month: '' });
  expect(expDateOf('6', '7')).toBe('0607');
});

test('numbers of cards and deposits', () => {
  expect(addSpaces('6299410000000012')).toBe('6299 4100 0000 0012 ');
  expect(addSpaces('')).toBeUndefined();
  expect(['110-455-1-1', '110.456.1.1', '455-110-1-1'].map(isPeloraDeposit)).toEqual([true, true, false]);
});
