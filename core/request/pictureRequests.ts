import { fileForm } from '@/core/platform/files/fileForm';
import { apiRequest } from './apiRequest';

/** Sends a picture for `name` to an address of the server, without a time limit. Nothing when the picture can't be read. */
export async function uploadPicture<P = unknown>(
  name: string,
  to: string,
  uri: string,
  fileName: string,
  type: string,
) {
  const body = await fileForm('image', [{ uri, fileName, type }]);
  return body && apiRequest<P>(name, { method: 'POST', path: to, body, timeout: 0 });
}

/** Removes the picture at an address of the server. Where the address holds several, `url` names the one. */
export const deletePicture = <P = unknown>(name: string, from: string, url?: string) =>
  apiRequest<P>(name, { method: 'DELETE', path: from, body: url === undefined ? undefined : { url }, timeout: 0 });
