import type { Catalog } from '@/api/catalogue';
import { businessStore } from '@/core/stores/business';

/** The catalogue that all its pages work on, as last read; nothing as long as it wasn't. Call it inside an observer. */
export function selectedCatalog(): Catalog | undefined {
  const { selectedCatalogId, selectedCatalogData } = businessStore;
  const isRead = selectedCatalogId !== '' && selectedCatalogData._id === selectedCatalogId;
  return isRead ? (selectedCatalogData as unknown as Catalog) : undefined;
}

/** Keeps a catalogue as it was read, unless another one has been selected since. */
export function storeCatalog(catalog: Catalog): void {
  if (businessStore.selectedCatalogId === catalog._id) businessStore.updateSelectedCatalogData({ ...catalog });
}
