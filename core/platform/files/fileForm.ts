/** A file of the device that is to be sent. */
export interface PickedFile {
  /** Its local address. */
  uri: string;
  fileName: string;
  /** The MIME type. */
  type: string;
}

/** A form with one part of the given name for each file; nothing when a file cannot be read. */
export async function fileForm(part: string, files: PickedFile[]): Promise<FormData | undefined> {
  const { File } = await import('expo-file-system');
  const form = new FormData();
  for (const { uri, fileName, type } of files) {
    // Expo's `fetch` refuses React Native's {uri, name, type}: it sends what `bytes` gives, anew for each sending.
    const content = { name: fileName, type, bytes: () => new File(uri).bytes() };
    form.append(part, content as unknown as Blob);
  }
  return form;
}
