import { isPeloraDeposit } from './bankNumbers';

/** What a press on a deposit makes of the chosen ones. Those that come with the app can't be left out again. */
export function toggleDeposit(chosen: readonly string[], depositNumber: string): string[] {
  if (!chosen.includes(depositNumber)) return [...chosen, depositNumber];
  return isPeloraDeposit(depositNumber) ? [...chosen] : chosen.filter((number) => number !== depositNumber);
}
