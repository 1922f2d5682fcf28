import type { Catalog } from '@/api/catalogue';
import { t } from '@/core/translations/LanguageProvider';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { saveCatalog } from './catalogRecord';
import type { Change } from './writeWhole';

interface Outcome {
  /** Closes the dialog or leaves the page after a save, unless the user has left already. */
  onSaved?: () => void;
  /** Shows no message, as the page itself shows the change. */
  isQuiet?: boolean;
}

/** Changes the selected catalogue and tells what came of it. */
export function useCatalogSave() {
  const { isBusy, run } = useBusy();
  const save = (change: Change<Catalog>, { onSaved, isQuiet }: Outcome = {}) =>
    void run(async (isHere) => {
      const reply = await saveCatalog(change);
      if (!reply?.success) ToastItAlert(t(reply?.message || 'problem'));
      else {
        if (!isQuiet) ToastIt(t(reply.message || 'saved'));
        if (isHere()) onSaved?.();
      }
    });
  return { isSaving: isBusy, save };
}
