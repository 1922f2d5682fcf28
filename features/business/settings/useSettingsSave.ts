import { t } from '@/core/translations/LanguageProvider';
import { saveBusinessSettings } from '@/features/business/shared/saveBusinessSettings';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

/** The save of a settings dialog: closes it, or tells why the server refused and leaves it open. */
export function useSettingsSave(onModalClose: () => void, failureKey = 'problem') {
  const { isBusy, run } = useBusy();
  const save = (...change: Parameters<typeof saveBusinessSettings>) =>
    void run(async (isHere) => {
      const reply = await saveBusinessSettings(...change);
      if (reply?.success) {
        // Not a dialog that was opened since.
        if (isHere()) onModalClose();
      } else ToastItAlert(t(reply?.message || failureKey));
    });
  return { isSaving: isBusy, save };
}
