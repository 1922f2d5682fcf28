import { createContext, useContext } from 'react';
import type { useBusy } from '@/ui/waiting/useBusy';

interface Wizard extends ReturnType<typeof useBusy> {
  /** Closes all steps. */
  leave: () => void;
}

/** Shared by the steps, besides the data that each hands on. */
export const AllocatedPaymentWizard = createContext<Wizard | null>(null);

export function useWizard(): Wizard {
  const wizard = useContext(AllocatedPaymentWizard);
  if (!wizard) throw new Error('The step stands outside of its wizard.');
  return wizard;
}
