import { Directory, File, Paths } from 'expo-file-system';

let folders = 0;

/** A file of that name in a folder of its own, so that calls at the same time never meet. */
function newFile(name: string): File {
  folders += 1;
  const folder = new Directory(Paths.cache, 'files', `${Date.now()}-${folders}`);
  folder.create({ intermediates: true });
  return new File(folder, name);
}

/**
 * Downloads a web address and gives the local address of the copy. Raises on anything but a success. A browser takes the
 * copy for the MIME type that is given, whatever the server says.
 */
export async function downloadFile(address: string, name: string, _type?: string): Promise<string> {
  return (await File.downloadFileAsync(address, newFile(name))).uri;
}

/** Writes a file of the given MIME type and gives its local address. */
export async function writeBase64File(base64: string, name: string, _type: string): Promise<string> {
  const file = newFile(name);
  file.write(base64, { encoding: 'base64' });
  return file.uri;
}

/** The same for what isn't a text. */
export async function writeBytes(content: Uint8Array<ArrayBuffer>, name: string, _type: string): Promise<string> {
  const file = newFile(name);
  file.write(content);
  return file.uri;
}

/** The content of a local file. */
export async function readAsBase64(address: string): Promise<string> {
  return new File(address).base64();
}

/** The MIME type of a local file, as far as it is known. */
export async function typeOfFile(address: string): Promise<string> {
  return new File(address).type || '';
}

/** For temporary files. */
export function deleteFile(address: string): void {
  try {
    new File(address).delete();
  } catch {
    // The system empties the cache itself.
  }
}

/** Where the camera, the pickers and what works on pictures leave their files. */
const PICTURE_FOLDERS = ['Camera', 'ImagePicker', 'ImageManipulator', 'DocumentPicker'];

/** Deletes the pictures and films made from `since` to `until`, with all copies and those that the user rejected. */
export function clearPictures(since: number, until = Date.now()): void {
  for (const name of PICTURE_FOLDERS) {
    const folder = new Directory(Paths.cache, name);
    if (!folder.exists) continue;
    for (const file of folder.list()) {
      const time = file instanceof File ? (file.modificationTime ?? 0) : 0;
      if (time >= since && time <= until) deleteFile(file.uri);
    }
  }
}
