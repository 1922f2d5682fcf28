import { bankDateOffset, convertBankDateToMiliseconds } from '@/ui/dates/bankDates';
import { formatDate } from '@/ui/dates/dates';

/** A card number in groups of four. Each whole group has a space after it, the last one too. */
export function addSpaces(text: string | undefined): string | undefined {
  if (!text) return undefined;
  return text.includes(' ') ? text : text.replaceAll(/.{4}/g, '$& ');
}

/** A card number in groups of four, with nothing after the last one. */
export const inGroups = (pan = '') => addSpaces(pan)?.trim() ?? '';

/** Cards and orders join a deposit's groups of digits with ".", everything else with "-". */
export const toDepositForm = (depositNumber: string) => depositNumber.replaceAll('.', '-');

/** The deposits that come with the app, which a business always shows. Takes the number in either form. */
export const isPeloraDeposit = (depositNumber: string) => /-45[56]-/.test(toDepositForm(depositNumber));

/** A card's expiry as the bank takes it: the two-digit year, then the month. */
export const expDateOf = (year: string, month: string) => year.padStart(2, '0') + month.padStart(2, '0');

/** What is printed on the card: the two-digit Jalali year and the month. Both are empty when the bank gives no date. */
export function cardExpiry({ expireDate = '' }: { expireDate?: string }): { year: string; month: string } {
  // The month begins at midnight in Tehran, which is still the month before further west.
  const text = formatDate(convertBankDateToMiliseconds(expireDate), 'jYYYY/jMM', {
    language: 'en',
    utcOffset: bankDateOffset(expireDate),
  });
  const [year = '', month = ''] = text.split('/');
  return { year: year.slice(-2), month };
}
