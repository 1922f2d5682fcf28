import { useRef, useState } from 'react';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';

/** Runs one action at a time, so that a double press does it once, and tells the user when it fails unforeseen. */
export function useBusy() {
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false);
  const run = async (action: () => Promise<unknown>): Promise<void> => {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsBusy(true);
    try {
      await action();
    } catch {
      ToastItAlert(t('problem'));
    }
    isRunning.current = false;
    setIsBusy(false);
  };
  return { isBusy, run };
}
