import type { DestinationAccount } from '@/api/bankTransfers';
import { addDashes, getBankNameCard, getBankNameIban } from '@/ui/fields/accountNumbers';
import type { BankKey } from '@/ui/icons/BankLogo';
import { matchesSearch } from '@/ui/text/matchesSearch';
import { bareNumber } from './transferRules';

/** A saved destination, or a card or deposit of one's own, which has no id. */
export type Destination = Omit<DestinationAccount, '_id'> & { _id?: string; isOwn?: boolean };

/** A destination's number as it is shown and copied: cards in groups, IBANs with their "IR". */
export function shownNumber({ type, accountNumber }: Pick<Destination, 'type' | 'accountNumber'>): string {
  if (type === 'IBAN' && accountNumber) return /^ir/i.test(accountNumber) ? accountNumber : `IR${accountNumber}`;
  return type === 'CARD' && /^\d+$/.test(accountNumber) ? addDashes(accountNumber) : accountNumber;
}

/** Its bank; deposits are all of the partner bank, which needs no sign. */
export function bankOf(destination: Pick<Destination, 'type' | 'accountNumber'>): BankKey | null {
  if (destination.type === 'DEPOSIT') return null;
  const readBank = destination.type === 'CARD' ? getBankNameCard : getBankNameIban;
  return readBank(shownNumber(destination));
}

/** Whether a search term fits a destination: a part of its name, or of its number in any notation. */
export function isMeant(
  { ownerName, ownerFirstName = '', ownerLastName = '', accountNumber }: Destination,
  term: string,
) {
  const number = bareNumber(term);
  return (
    matchesSearch(ownerName, term) ||
    matchesSearch(`${ownerFirstName} ${ownerLastName}`, term) ||
    (number !== '' && matchesSearch(bareNumber(accountNumber), number))
  );
}
