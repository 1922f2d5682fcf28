import type { PickedFile } from './fileForm';

/** A phone keeps the files themselves, at the same address. Only a browser needs copies. */
export async function keepFiles(_list: string, _files: readonly PickedFile[]): Promise<void> {}

export async function forgetOtherFiles(_list: string, _files: readonly PickedFile[]): Promise<void> {}

export async function findFiles(_list: string, files: PickedFile[]): Promise<PickedFile[]> {
  return files;
}
