import { useCallback, useState } from 'react';
import type { ClientForm } from '@/features/customers/shared/clients';

/** A person being written, whom all parts of a form show and change. */
export function useFormState(initial: ClientForm) {
  const [formState, setFormState] = useState(initial);
  /** Two changes in a row both stay. */
  const updateFormState = useCallback(
    (patch: Partial<ClientForm>) => setFormState((before) => ({ ...before, ...patch })),
    [],
  );
  return { formState, updateFormState, setFormState };
}
