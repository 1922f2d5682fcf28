import { shareText } from '@/app/platform/shareText';
import { t } from '@/app/translations/LanguageProvider';
import { ToastIt, ToastItAlert } from './toasts';

/** Hands a text to the share sheet; where there is none it is copied, and the user is told so. */
export async function shareMessage(message: string): Promise<void> {
  try {
    if ((await shareText(message)) === 'copied') ToastIt(t('COPIED'));
  } catch (error) {
    ToastItAlert((error instanceof Error && error.message) || t('problem'));
  }
}
