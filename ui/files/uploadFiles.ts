import { uploadBulk, type AttachmentCategory } from '@/api/media';
import type { PickedFile } from '@/core/platform/files/fileForm';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';

const arrived = new WeakMap<PickedFile, string>();

/**
 * Uploads a record's new attachments and gives the media ids to be saved with it. The user is told when some did not
 * arrive; the record can be saved with the others all the same. A second press sends only what is missing: the record may
 * have the others already, though the answer to the first one got lost.
 */
export async function uploadFiles(
  category: AttachmentCategory,
  files: PickedFile[],
  failure: TextKey = 'FILE_NOT_SAVED',
): Promise<string[]> {
  const missing = files.filter((file) => !arrived.has(file));
  const results = missing.length ? (await uploadBulk(category, missing))?.results : undefined;
  results?.forEach(({ id }, place) => id && arrived.set(missing[place], id));
  const ids = files.flatMap((file) => arrived.get(file) ?? []);
  if (ids.length < files.length) ToastItAlert(t(failure));
  return ids;
}
