import { useRef, useState } from 'react';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useTries } from '@/ui/toasts/useTries';
import { useAfterDrawing } from './useAfterDrawing';
import { useIsHere } from './useIsHere';

/**
 * Runs one action at a time, so that a double press does it once, and tells the user when it fails unforeseen. A new try
 * takes the errors of the last one away.
 *
 * An answer may come when the user has gone elsewhere. What it says is stored and told all the same; what it would open
 * or close is up to `isHere`, which the action is given. A screen that is gone for good cannot navigate any more anyway.
 */
export function useBusy() {
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false);
  const attempt = useTries();
  const isHere = useIsHere();
  const afterDrawing = useAfterDrawing();
  const run = async (action: (isHere: () => boolean) => Promise<unknown>): Promise<void> => {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    await attempt(async () => {
      try {
        await action(isHere);
      } catch {
        ToastItAlert(t('problem'));
      }
    });
    setIsBusy(false);
    afterDrawing(() => (isRunning.current = false));
  };
  return { isBusy, run };
}
