import { uploadBulk, type AttachmentCategory } from '@/api/media';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';

/**
 * Uploads a record's new attachments and gives the media ids to be saved with it. The user is told when some did not
 * arrive; the record can be saved with the others all the same.
 */
export async function uploadFiles(category: AttachmentCategory, files: PickedFile[]): Promise<string[]> {
  if (!files.length) return [];
  const reply = await uploadBulk(category, files);
  const ids = (reply?.results ?? []).flatMap(({ id }) => id || []);
  if (ids.length < files.length) ToastItAlert(t('cantUpload'));
  return ids;
}
