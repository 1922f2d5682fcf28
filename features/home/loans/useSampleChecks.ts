import { useEffect, useState } from 'react';
import { LOAN_VALIDATION_CHECKS } from './loanPlans';

const CHECK_MS = 1500;

/** The checks that are done: one more every second and a half, each time in another order. */
export function useSampleChecks(): string[] {
  const [order] = useState(() =>
    LOAN_VALIDATION_CHECKS.map((check) => ({ check, place: Math.random() }))
      .sort((one, other) => one.place - other.place)
      .map(({ check }) => check),
  );
  const [doneCount, setDoneCount] = useState(0);
  const isDone = doneCount === order.length;
  useEffect(() => {
    if (isDone) return undefined;
    const timer = setInterval(() => setDoneCount((count) => count + 1), CHECK_MS);
    return () => clearInterval(timer);
  }, [isDone]);
  return order.slice(0, doneCount);
}
