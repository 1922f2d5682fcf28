import type { DepositBean } from '@/api/bankDeposits';
import { isPeloraDeposit } from '@/features/banking/shared/numbers/bankNumbers';

/** What a press on a deposit makes of the chosen ones. Those that come with the app can't be left out again. */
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

/** What was picked and dropped since a choice was loaded, over the newest one: another phone may have changed it. */
export function layChoice(newest: readonly string[], loaded: readonly string[], chosen: readonly string[]): string[] {
  const kept = newest.filter((number) => chosen.includes(number) || !loaded.includes(number));
  return [...new Set([...kept, ...chosen.filter((number) => !loaded.includes(number))])];
}
