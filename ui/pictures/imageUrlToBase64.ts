import { deleteFile, downloadFile, readAsBase64 } from '@/core/platform/files/files';

/** A picture of the web as a data address, to be stored or printed; null when it cannot be had. */
export async function imageUrlToBase64(address: string): Promise<string | null> {
  try {
    const copy = await downloadFile(address, 'bufferimg.png');
    const content = await readAsBase64(copy).finally(() => deleteFile(copy));
    return content ? `data:image/png;base64,${content}` : null;
  } catch {
    return null;
  }
}
