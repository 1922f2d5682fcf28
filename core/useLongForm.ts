import { useState } from 'react';
import { hasChanged } from './hasChanged';
import { useFormState } from './useFormState';

/** `useFormState` for what takes minutes to write: it also knows whether leaving would lose some of the user's work. */
export function useLongForm<Form extends object>(initial: Form) {
  const { formState, updateFormState, setFormState } = useFormState(initial);
  const [known, setKnown] = useState(initial);
  return {
    formState,
    updateFormState,
    hasInput: hasChanged(formState, known),
    /**
     * Lays values over the form that the app fills in by itself, which don't count as the user's input. `kept` is the
     * form as it was just stored.
     */
    fillIn: (patch: Partial<Form>, kept?: Form) => {
      setKnown((before) => ({ ...(kept ?? before), ...patch }));
      updateFormState(patch);
    },
    /** Begins anew. */
    reset: () => {
      setKnown(initial);
      setFormState(initial);
    },
  };
}
