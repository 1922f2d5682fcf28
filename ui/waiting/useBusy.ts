import { useRef, useState } from 'react';
import { asAction } from '@/core/queryClient';
import { PartGone } from '@/core/platform/window/partGone';
import { t } from '@/core/translations/LanguageProvider';
import { holdWindow } from '@/ui/look/Portal';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useTries } from '@/ui/toasts/useTries';
import { useAfterDrawing } from './useAfterDrawing';
import { useIsHere } from './useIsHere';

interface BusyOptions {
  /** Nothing is saved: the window can be closed meanwhile, as by users who no longer want the file that is made. */
  isLeavable?: boolean;
}

/**
 * Runs one action at a time, so that a double press does it once, and tells the user when it fails unforeseen. A new try
 * takes the errors of the last one away. The window in which it was pressed stays meanwhile and takes no input: closing it
 * would not stop what runs, and what comes of it would be hidden.
 *
 * An answer may come when the user has gone elsewhere. What it says is stored and told all the same; what it would open
 * or close is up to `isHere`, which the action is given. A screen that is gone for good cannot navigate any more anyway.
 */
export function useBusy({ isLeavable = false }: BusyOptions = {}) {
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false);
  const attempt = useTries();
  const isHere = useIsHere();
  const afterDrawing = useAfterDrawing();
  const run = async (action: (isHere: () => boolean) => Promise<unknown>): Promise<void> => {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    const release = isLeavable ? undefined : holdWindow();
    await attempt(async () => {
      try {
        await (isLeavable ? action(isHere) : asAction(() => action(isHere)));
      } catch (error) {
        ToastItAlert(t(error instanceof PartGone ? error.message : 'problem'));
      }
    });
    release?.();
    setIsBusy(false);
    afterDrawing(() => (isRunning.current = false));
  };
  return { isBusy, run };
}
