import type { DestinationType } from '@/api/bankTransfers';
import type { TextKey } from '@/core/texts/tables';

/** What the number of each type is called, in the order in which the types are offered. */
export const numberTitles: Record<DestinationType, TextKey> = {
  CARD: 'CARD_NUM',
  IBAN: 'IBAN_NUM',
  DEPOSIT: 'DEPOSIT_NUM',
};
