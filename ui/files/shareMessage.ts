import { shareText } from '@/core/platform/shareText';
import { t } from '@/core/translations/LanguageProvider';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';

/**
 * Hands a text to the share sheet; where there is none it is copied, and the user is told so. Answers whether that
 * worked, whatever the user chose in the sheet.
 */
export async function shareMessage(message: string): Promise<boolean> {
  try {
    if ((await shareText(message)) === 'copied') ToastIt(t('COPIED'));
    return true;
  } catch (error) {
    ToastItAlert((error instanceof Error && error.message) || t('problem'));
    return false;
  }
}
