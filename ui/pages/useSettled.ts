import { useEffect, useState } from 'react';

const SETTLING_MS = 400;

/**
 * Whether a step has been in view long enough to be pressed on purpose. Its buttons stand where those of the step before
 * stood: the second half of a double press would go on from it, and at the last step save or pay.
 */
export function useSettled(step: number | undefined): boolean {
  const [settled, setSettled] = useState<{ step?: number }>();
  useEffect(() => {
    const timer = setTimeout(() => setSettled({ step }), SETTLING_MS);
    return () => clearTimeout(timer);
  }, [step]);
  return settled !== undefined && settled.step === step;
}
