import { useEffect } from 'react';
import { businessStore } from '@/core/stores/business';
import { useLatestCallback } from '@/core/useLatestCallback';
import { bankSession, type BankState, type PageAtBank } from '@/session/bankSession';

/**
 * Empties a form's drafts when the user leaves it, so that the next transfer starts empty. If the bank has ended the
 * session, they stay for the time after the next sign-in.
 */
export function useDraftsUntilLeft(drafts: readonly (keyof BankState)[]) {
  useEffect(() => {
    bankSession.set('isPerhapsSent', false);
    return () => {
      if (businessStore.selectedBankToken) bankSession.reset(...drafts);
    };
  }, [drafts]);
}

/**
 * `useState` for what is put in at a step of a wizard, by the same rule: whoever goes back from the step drops it, and it is
 * there again after the next sign-in when the bank has ended the session. A change names what differs. What is no wizard
 * has the step 0. Several parts of a step may each keep their own fields. For observers.
 *
 *     const [{ sayadId }, change] = useStepInput('RETURN_SAYAD', 1, { sayadId: '' });
 */
export function useStepInput<Input extends object>(wizard: PageAtBank, step: number, empty: Input) {
  const setSteps = (write: (steps: readonly unknown[]) => readonly unknown[]) =>
    bankSession.set('wizards', (all) => ({ ...all, [wizard]: write(all[wizard] ?? []) }));
  const inputIn = (steps: readonly unknown[] = []): Input => ({ ...empty, ...(steps[step] as Input | undefined) });
  const drop = useLatestCallback(() => {
    // The later steps depend on this one, so their input goes too.
    if (businessStore.selectedBankToken) setSteps((steps) => steps.slice(0, step));
  });
  useEffect(() => {
    if (step === 1) bankSession.set('isPerhapsSent', false);
    return drop;
  }, [step, drop]);
  const change = useLatestCallback((changes: Partial<Input>) =>
    setSteps((steps) => Object.assign([...steps], { [step]: { ...inputIn(steps), ...changes } })),
  );
  return [inputIn(bankSession.state.wizards[wizard]), change] as const;
}
