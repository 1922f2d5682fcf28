import { cardSum, isIban, remainder } from '@/features/account/shared/proof/bankNumbers';

/** The number that other banks know a deposit by. */
export function ibanOf(depositNumber: string): string {
  const account = `097${depositNumber.replaceAll(/\D/g, '').padStart(19, '0')}`;
  // The digits for "IR00", placed after the account.
  const check = 98 - remainder(`${account}182700`, 97);
  return `IR${String(check).padStart(2, '0')}${account}`;
}

/** Whether an IBAN of this country has all its digits, and its check digits are right. */
export const isOwnIban = (iban: string) => /^IR\d{24}$/.test(iban) && isIban(iban);

/** A card number of this bank, its last digit the check digit. */
export function panOf(serial: number): string {
  const body = `629941${String(serial).padStart(9, '0')}`;
  return `${body}${(10 - (cardSum(body) % 10)) % 10}`;
}

/** As cards and orders write a deposit's number; `toDepositForm` leads back. */
export const toCardForm = (depositNumber: string) => depositNumber.replaceAll('-', '.');

const TEHRAN_MS = 210 * 60_000;

/** The clock in Tehran with the zone's name, as the bank writes every date. */
export const writeBankDate = (instant: number) => `${new Date(instant + TEHRAN_MS).toISOString().slice(0, 19)}IRST`;
