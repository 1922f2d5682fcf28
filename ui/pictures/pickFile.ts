import { isTooLarge, LARGEST_FILE } from '@/core/platform/files/largestFile';
import { pickDocument, type PickedDocument } from '@/core/platform/files/pickDocument';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';

/**
 * Lets the user pick a file that the server takes; nothing when they cancelled, or were told that it is too large.
 * Pictures may have any size, as they are made smaller before they are sent.
 */
export async function pickFile(type?: string): Promise<PickedDocument | undefined> {
  const file = await pickDocument(type);
  if (!file || !isTooLarge(file.size ?? 0) || file.type?.startsWith('image/')) return file;
  ToastItAlert(`${t('FILE_TOO_LARGE')} ${t('LARGEST_FILE')} ${LARGEST_FILE} ${t('MEGABYTES')}`);
  return undefined;
}
