import { useState } from 'react';
import { hasChanged } from './hasChanged';
import { useFormState } from './useFormState';

/**
 * `useFormState` for what takes minutes to write: it also knows whether leaving would lose some of the user's work.
 * `kept` tells what is stored of a form that also holds other things, such as empty rows.
 */
export function useLongForm<Form extends object>(initial: Form, kept: (form: Form) => unknown = (form) => form) {
  const { formState, updateFormState, setFormState } = useFormState(initial);
  const [known, setKnown] = useState(initial);
  return {
    formState,
    updateFormState,
    hasInput: hasChanged(kept(formState), kept(known)),
    /**
     * Lays values over the form that the app fills in by itself, which don't count as the user's input. `stored` is the
     * form as it was just stored.
     */
    fillIn: (patch: Partial<Form>, stored?: Form) => {
      setKnown((before) => ({ ...(stored ?? before), ...patch }));
      updateFormState(patch);
    },
    /** Begins anew. */
    reset: () => {
      setKnown(initial);
      setFormState(initial);
    },
  };
}
