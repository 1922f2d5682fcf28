import type { AccountingBankAccount } from '@/api/registers';
import { bankSession } from '@/session/bankSession';
import { isWholeIban } from '@/ui/fields/accountNumbers';
import { toLatinDigits } from '@/ui/text/digits';

/** Check digits and the bank's code stand before the account's number in an IBAN, whose empty places are zeros. */
const IBAN_HEAD = 5;

/** The digits by which an account or a card is known, however its number is written. */
function bareNumber(written = ''): string {
  const digits = toLatinDigits(written).replaceAll(/\D/g, '');
  return (isWholeIban(written) ? digits.slice(IBAN_HEAD) : digits).replace(/^0+/, '');
}

/**
 * The account in the books for a deposit at the bank, which is named by its number or its IBAN. It may also be known by one
 * of the deposit's cards, as far as the bank has told them. There is none rather than a wrong one.
 */
export function bankAccountOf(
  accounts: readonly AccountingBankAccount[],
  deposit: string | undefined,
): AccountingBankAccount | undefined {
  const number = bareNumber(deposit);
  if (!number) return undefined;
  const cards = bankSession.state.allCards.filter(({ depositNumber }) => bareNumber(depositNumber) === number);
  const known = [number, ...cards.map(({ pan }) => pan)];
  return accounts.find(({ accountNumber, cardNumber }) =>
    [accountNumber, cardNumber].some((written) => known.includes(bareNumber(written))),
  );
}
