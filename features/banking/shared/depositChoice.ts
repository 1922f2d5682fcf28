import type { DepositBean } from '@/api/bankDeposits';
import { isPeloraDeposit } from './bankNumbers';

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
