import { useState } from 'react';
import type { DepositBean } from '@/api/bankDeposits';
import { useStepInput } from '@/features/banking/shared/orders/drafts';
import { bankSession, type PageAtBank } from '@/session/bankSession';

/** A deposit that was chosen earlier as the bank has told it since: its balance may be another one by now. For observers. */
export const newestDeposit = <Deposit extends Partial<DepositBean>>(deposit: Deposit) =>
  bankSession.state.selectedAccountDeposits.find(({ depositNumber }) => depositNumber === deposit.depositNumber) ??
  deposit;

/** `useState` for the deposit that is chosen on a page. For observers. */
export function useChosenDeposit(first?: () => DepositBean | undefined) {
  const [chosen, setChosen] = useState(first);
  return [chosen && newestDeposit(chosen), setChosen] as const;
}

const noDeposit: { depositNumber?: string } = {};

/**
 * The same for a step of a wizard, by the rule of `useStepInput`. Only the number is kept: whoever signs in next may be
 * another customer, who doesn't have this deposit.
 */
export function useStepDeposit(wizard: PageAtBank, step: number, first?: () => DepositBean | undefined) {
  const [kept, keep] = useStepInput(wizard, step, noDeposit);
  const [chosen, setChosen] = useChosenDeposit(
    () =>
      bankSession.state.selectedAccountDeposits.find(({ depositNumber }) => depositNumber === kept.depositNumber) ??
      first?.(),
  );
  const choose = (deposit: DepositBean) => {
    setChosen(deposit);
    keep({ depositNumber: deposit.depositNumber });
  };
  return [chosen, choose] as const;
}
