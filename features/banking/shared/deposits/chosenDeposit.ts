import { useState } from 'react';
import type { DepositBean } from '@/api/bankDeposits';
import { bankSession } from '@/session/bankSession';

/** A deposit that was chosen earlier as the bank has told it since: its balance may be another one by now. For observers. */
export const newestDeposit = <Deposit extends Partial<DepositBean>>(deposit: Deposit) =>
  bankSession.state.selectedAccountDeposits.find(({ depositNumber }) => depositNumber === deposit.depositNumber) ??
  deposit;

/** `useState` for the deposit that is chosen on a page. For observers. */
export function useChosenDeposit(first?: () => DepositBean | undefined) {
  const [chosen, setChosen] = useState(first);
  return [chosen && newestDeposit(chosen), setChosen] as const;
}
