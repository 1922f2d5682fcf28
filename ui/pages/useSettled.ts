import { useContext, useEffect, useState } from 'react';
import { NavigationContext } from '@react-navigation/native';

const SETTLING_MS = 400;

/**
 * Whether a step has been in view long enough to be pressed on purpose. Its buttons stand where those of the step
 * before stood, so the second half of a double press would go on, and at the last step save or pay. The same holds for
 * a summary to which the last step leads back.
 */
export function useSettled(step: number | undefined): boolean {
  const navigation = useContext(NavigationContext);
  const [settled, setSettled] = useState<{ step?: number }>();
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const settle = () => {
      clearTimeout(timer);
      timer = setTimeout(() => setSettled({ step }), SETTLING_MS);
    };
    const leave = () => {
      clearTimeout(timer);
      setSettled(undefined);
    };
    // The step may have been drawn below another screen.
    if (navigation?.isFocused() ?? true) settle();
    const ends = [navigation?.addListener('focus', settle), navigation?.addListener('blur', leave)];
    return () => {
      clearTimeout(timer);
      for (const end of ends) end?.();
    };
  }, [step, navigation]);
  return settled !== undefined && settled.step === step;
}
