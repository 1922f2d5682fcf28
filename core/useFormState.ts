import { useCallback, useState } from 'react';

/** A record being written, which all parts of a form show and change. */
export function useFormState<Form extends object>(initial: Form) {
  const [formState, setFormState] = useState(initial);
  /** Lays fields over the form; two changes in a row both stay. */
  const updateFormState = useCallback(
    (patch: Partial<Form> | ((before: Form) => Partial<Form>)) =>
      setFormState((before) => ({ ...before, ...(typeof patch === 'function' ? patch(before) : patch) })),
    [],
  );
  return { formState, updateFormState, setFormState };
}
