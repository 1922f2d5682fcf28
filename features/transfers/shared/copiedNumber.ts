import type { DestinationType } from '@/api/bankTransfers';
import { shownNumber } from './destinationNumbers';

const patterns: Record<DestinationType, RegExp> = {
  CARD: /\b\d{16}\b/,
  // Behind the letters of another country they are no Iranian one.
  IBAN: /\b(IR)?\d{24}\b/,
  DEPOSIT: /^\d+-\d+-\d+-\d+$/,
};

/** The first number of this type in a text that was copied, as its field has it. */
export function findNumber(type: DestinationType, text: string): string {
  const accountNumber = patterns[type].exec(text)?.[0] ?? '';
  return accountNumber && shownNumber({ type, accountNumber });
}
