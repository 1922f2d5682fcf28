import type { DestinationType } from '@/api/bankTransfers';
import { shownNumber } from './destinationNumbers';

const patterns: Record<DestinationType, RegExp> = {
  CARD: /\b\d{16}\b/,
  // The first 24 digits of more. Behind the letters of another country they are no Iranian one.
  IBAN: /(IR|(?<![A-Z\d]))\d{24}/,
  DEPOSIT: /^\d+-\d+-\d+-\d+$/,
};

/** The first number of this type in a text that was copied, as its field has it. */
export function findNumber(type: DestinationType, text: string): string {
  const accountNumber = patterns[type].exec(text)?.[0] ?? '';
  return accountNumber && shownNumber({ type, accountNumber });
}
