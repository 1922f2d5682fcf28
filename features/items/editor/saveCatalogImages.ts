import { deleteCatalogItemImage, uploadCatalogItemImage } from '@/api/catalogue';
import type { PickedFile } from '@/core/platform/fileForm';

/** What becomes of an item's pictures in the catalogue. */
export interface CatalogImageChanges {
  /** Keys of stored ones. */
  removed: string[];
  added: PickedFile[];
}

/** One after another, so that the catalogue shows them in their order. Tells whether all of it was done. */
export async function saveCatalogImages(
  companyId: string,
  itemId: string,
  { removed, added }: CatalogImageChanges,
): Promise<boolean> {
  const steps = [
    ...removed.map((key) => () => deleteCatalogItemImage(companyId, itemId, key)),
    ...added.map((file) => () => uploadCatalogItemImage(companyId, itemId, file.uri, file.fileName, file.type)),
  ];
  let isDone = true;
  for (const step of steps) if (!(await step())?.success) isDone = false;
  return isDone;
}
