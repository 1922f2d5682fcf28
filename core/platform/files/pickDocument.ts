export interface PickedDocument {
  /** Its local address. */
  uri: string;
  fileName: string;
  /** The MIME type, when the platform knows it. */
  type: string | undefined;
  /** In bytes, when the platform knows it. */
  size?: number;
}

/** One file, of that MIME type if the system's window can be held to it; nothing when the user cancelled. */
export async function pickDocument(type = '*/*'): Promise<PickedDocument | undefined> {
  const { getDocumentAsync } = await import('expo-document-picker');
  const { canceled, assets } = await getDocumentAsync({ type, base64: false });
  if (canceled) return undefined;
  const file = assets[0];
  if (!file) throw new Error('no file');
  return { uri: file.uri, fileName: file.name, type: file.mimeType, size: file.size };
}
