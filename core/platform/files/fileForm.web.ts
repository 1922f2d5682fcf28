import type { PickedFile } from './fileForm';

export async function fileForm(part: string, files: PickedFile[]): Promise<FormData | undefined> {
  const form = new FormData();
  try {
    for (const { uri, fileName, type } of files) {
      const file = await fetch(uri);
      if (!file.ok) return undefined;
      form.append(part, new File([await file.arrayBuffer()], fileName, { type }));
    }
  } catch {
    return undefined;
  }
  return form;
}
