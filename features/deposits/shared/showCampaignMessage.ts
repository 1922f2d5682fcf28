import { t } from '@/core/translations/LanguageProvider';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';

/** Tells what the bank made of a code: a text key or a text of its own. */
export function showCampaignMessage(message: string | undefined): void {
  if (!message) return;
  if (message.includes('SUCCESS')) ToastIt(t(message));
  else ToastItAlert(t(message));
}
