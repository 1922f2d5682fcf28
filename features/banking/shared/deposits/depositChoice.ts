import type { DepositBean } from '@/api/bankDeposits';
import { isPeloraDeposit } from '@/features/banking/shared/numbers/bankNumbers';

/** The new choice after a press on a deposit. The app's own deposits can't be removed. */
export function toggleDeposit(chosen: readonly string[], depositNumber: string): string[] {
  if (!chosen.includes(depositNumber)) return [...chosen, depositNumber];
  return isPeloraDeposit(depositNumber) ? [...chosen] : chosen.filter((number) => number !== depositNumber);
}

/**
 * The chosen ones, and those that come with the app. These always look chosen, so nobody would see that one of them isn't
 * connected yet, such as a deposit that has just been opened.
 */
export function withPeloraDeposits(chosen: readonly string[], deposits: readonly DepositBean[]): string[] {
  const own = deposits.map(({ depositNumber }) => depositNumber).filter(isPeloraDeposit);
  return [...new Set([...chosen, ...own])];
}

/** Lays the user's changes over the newest choice, which another phone may have changed. */
export function layChoice(newest: readonly string[], loaded: readonly string[], chosen: readonly string[]): string[] {
  const kept = newest.filter((number) => chosen.includes(number) || !loaded.includes(number));
  return [...new Set([...kept, ...chosen.filter((number) => !loaded.includes(number))])];
}
