import type { PickedFile } from '@/core/platform/files/fileForm';

/** Stands for no file. */
export const noFile: PickedFile = { uri: '', fileName: '', type: '' };

/** What a browser gives for a picked file. Such an address tells neither name nor type. */
const isMemoryAddress = (address: string) => /^(blob|data):/i.test(address);

/** The letters and digits after the last "." of a file's name, in lower case. */
export function extensionOf(fileName: string): string {
  return /\.(\w+)$/.exec(fileName)?.[1]?.toLowerCase() ?? '';
}

export function fileNameFromUri(address: unknown): string {
  if (typeof address !== 'string' || isMemoryAddress(address)) return 'attachment';
  return address.replace(/\?.*$/s, '').split('/').pop() || 'attachment';
}

/** The name and MIME type under which a picture is sent; `known` is what the platform told of the picked file. */
export function nameImage(uri: string, known: { fileName?: string; type?: string }): PickedFile {
  const fileName = isMemoryAddress(uri) ? known.fileName || 'picture' : fileNameFromUri(uri);
  const extension = extensionOf(fileName).replace(/^jpg$/, 'jpeg');
  const type = extension ? `image/${extension}` : (isMemoryAddress(uri) && known.type) || 'image';
  return { uri, fileName, type };
}

/** A name that every file system takes. Persian letters stay. */
export function sanitizeDownloadFileName(name: unknown): string {
  if (typeof name !== 'string') return 'attachment';
  return name.replace(/[^A-Za-z0-9._\-\u0600-\u06FF]/g, '_').slice(0, 120) || 'attachment';
}

/** Whether a file can be previewed as a picture. */
export function isImageAttachment(address: unknown, mimeType?: unknown): boolean {
  if (typeof mimeType === 'string' && /^image\//i.test(mimeType)) return true;
  return typeof address === 'string' && /\.(jpe?g|png|gif|webp|bmp|heic)$/i.test(address.replace(/\?.*$/s, ''));
}

/** Whether a stored file is a picture that the viewer can show. */
export function isImageUrl(address: string | undefined): boolean {
  return /\.(png|jpe?g)|^(blob:|data:image\/)/i.test(address ?? '');
}
