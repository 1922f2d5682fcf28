import { downloadFile } from '@/app/platform/files';
import { shareFile } from '@/app/platform/shareFile';
import { t } from '@/app/translations/LanguageProvider';
import { fileNameFromUri, sanitizeDownloadFileName } from './fileNames';
import { ToastItAlert } from './toasts';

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
