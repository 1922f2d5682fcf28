import { downloadFile } from '@/core/platform/files/files';
import { shareFile } from '@/core/platform/files/shareFile';
import { t } from '@/core/translations/LanguageProvider';
import { fileNameFromUri, sanitizeDownloadFileName } from '@/ui/pictures/fileNames';
import { ToastItAlert } from '@/ui/toasts/toasts';

/** Hands a file to the share sheet, downloading it first when it lies on the web. */
export async function downloadOrShareAttachment(address: string, name?: string): Promise<void> {
  const fileName = sanitizeDownloadFileName(name || fileNameFromUri(address));
  try {
    const isOnWeb = /^https?:\/\//i.test(address);
    const file = isOnWeb ? await downloadFile(address, `${Date.now()}_${fileName}`) : address;
    await shareFile(file, fileName);
  } catch {
    ToastItAlert(t('cantUpload'));
  }
}
