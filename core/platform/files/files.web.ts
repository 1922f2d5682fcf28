/** A browser has no folder for an app's files: a copy lives in memory, at an address of the page. */
export async function downloadFile(address: string, _name: string, type?: string): Promise<string> {
  const response = await fetch(address);
  if (!response.ok) throw new Error(`${address} answered ${response.status}`);
  const content = await response.blob();
  return URL.createObjectURL(type ? new Blob([content], { type }) : content);
}

export const writeBase64File = (base64: string, name: string, type: string): Promise<string> =>
  writeBytes(
    Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0)),
    name,
    type,
  );

export async function writeBytes(content: Uint8Array<ArrayBuffer>, _name: string, type: string): Promise<string> {
  return URL.createObjectURL(new Blob([content], { type }));
}

export async function readAsBase64(address: string): Promise<string> {
  const content = await (await fetch(address)).blob();
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve((reader.result as string).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error ?? new Error('unreadable'));
    reader.readAsDataURL(content);
  });
}

export async function typeOfFile(address: string): Promise<string> {
  return (await (await fetch(address)).blob()).type;
}

export function deleteFile(address: string): void {
  URL.revokeObjectURL(address);
}

/** Copies lie in the page's memory here, and whoever made one deletes it by `deleteFile`. */
export function clearPictures(): void {}
