import type { PickedFile } from '@/core/platform/files/fileForm';
import { typeOfFile } from '@/core/platform/files/files';

/** A film as it is uploaded. A browser's address has no name, and browsers don't all write the same type. */
export async function filmFile(uri: string): Promise<PickedFile> {
  const type = (await typeOfFile(uri)).replace(/;.*/s, '') || 'video/mp4';
  const name = uri.startsWith('blob:') ? '' : uri.split('/').pop();
  return { uri, fileName: name || `video.${type.split('/')[1]}`, type };
}
