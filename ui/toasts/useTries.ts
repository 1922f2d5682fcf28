import { useCallback, useRef } from 'react';
import { noteErrors } from './toasts';

/** Gives a function that tries something: the errors that it tells go when something is tried again. */
export function useTries() {
  const removeErrors = useRef<(() => void)[]>([]);
  return useCallback(async <Result>(action: () => Promise<Result>): Promise<Result> => {
    for (const remove of removeErrors.current.splice(0)) remove();
    const errors = noteErrors();
    try {
      return await action();
    } finally {
      removeErrors.current.push(errors());
    }
  }, []);
}
