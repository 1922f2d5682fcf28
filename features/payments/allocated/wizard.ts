import { createContext, useContext } from 'react';
import type { useBusy } from '@/ui/waiting/useBusy';

interface Wizard extends ReturnType<typeof useBusy> {
  /** Closes all steps. */
  leave: () => void;
}

/** What the steps share besides the data that they hand on. */
export const AllocatedPaymentWizard = createContext<Wizard | null>(null);

export function useWizard(): Wizard {
  const wizard = useContext(AllocatedPaymentWizard);
  if (!wizard) throw new Error('The step stands outside of its wizard.');
  return wizard;
}
