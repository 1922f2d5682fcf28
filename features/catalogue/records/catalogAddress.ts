import type { Catalog } from '@/api/catalogue';
import { preferencesStore } from '@/core/stores/preferences';

/** Where everybody can see a catalogue; with an item's id, that item alone. */
export const catalogAddress = ({ path }: Catalog, itemId?: string): string =>
  [preferencesStore.catalogLink, path, itemId].filter(Boolean).join('/');
