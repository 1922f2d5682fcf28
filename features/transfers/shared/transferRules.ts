import type { DepositBean } from '@/api/bankDeposits';
import { RIAL } from '@/ui/amounts/businessCurrency';
import { moneyError } from '@/ui/amounts/moneyError';

/** Why an amount that was typed can't be sent. An empty field has no fault yet. */
export const transferAmountError = (amount: string) =>
  amount !== '' && Number(amount) === 0 ? 'largeNumberError' : moneyError(amount, { currency: RIAL });

/** Whether a deposit can pay so much: it is open, and enough can be taken out. Without a minimum any balance will do. */
export const canPayFrom = (deposit: Partial<DepositBean> | undefined, minimum = 0): deposit is DepositBean =>
  Boolean(deposit?.depositNumber) &&
  deposit?.depositStatus === 'OPEN' &&
  (!minimum || (deposit.availableBalance ?? 0) >= minimum);

/** The deposit that a choice begins with: the one chosen before, else the only one, each only if it can pay. */
export function firstSource(
  chosen: Partial<DepositBean> | undefined,
  deposits: readonly DepositBean[],
  minimum = 0,
): DepositBean | undefined {
  if (canPayFrom(chosen, minimum)) return chosen;
  return deposits.length === 1 && canPayFrom(deposits[0], minimum) ? deposits[0] : undefined;
}

/** A deposit's number in the bank's form. */
export const isDepositNumber = (text: string) => /^\d+-\d+-\d+-\d+$/.test(text);

/** A number without what only its way of being written adds: "-", blanks, and an IBAN's "IR". */
export const bareNumber = (number = '') => number.replaceAll(/^IR|[-\s]/gi, '');

/**
 * Whether both are numbers of the same card, deposit or IBAN, however each is written. Where both are in groups, the groups
 * count: deposits may differ in nothing else.
 */
export function isSameNumber(first = '', second = ''): boolean {
  if (first.includes('-') && second.includes('-')) return first === second;
  return bareNumber(first) !== '' && bareNumber(first) === bareNumber(second);
}

/** Whether an IBAN is one of the partner bank. */
export const isPartnerIban = (iban: string) => iban.slice(4, 7) === '097';
