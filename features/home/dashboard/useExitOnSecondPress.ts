/*
 * Closes the app on the second of two back presses: the first starts a timer and shows a hint, and
 * a press while it runs leaves.
 */
import { useEffect, useRef } from 'react';
import { leaveApp, showSystemToast } from '@/core/platform/window/leaveApp';
import { useBackHandler } from '@/core/platform/window/useBackHandler';

const SECOND_PRESS_MS = 2000;

/** Going back from the first screen closes the app, when the user means it. */
export function useExitOnSecondPress(isActive: boolean): void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const handleBackPress = () => {
    if (timer.current) {
      leaveApp();
      return true;
    }
    // Once 2000 ms have passed the ref is emptied, and the next press counts as a first one again.
    timer.current = setTimeout(() => {
      timer.current = undefined;
    }, SECOND_PRESS_MS);
    showSystemToast('Press one more time to exit');
    return true;
  };
  useBackHandler(handleBackPress, isActive);
}
