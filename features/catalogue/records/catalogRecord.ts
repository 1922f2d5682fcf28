import { getCatalogById, updateCatalog, type Catalog } from '@/api/catalogue';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { storeCatalog } from '@/session/selectedCatalog';
import { writeWhole, type Change } from './writeWhole';

// Answers may overtake each other: an older one never replaces a newer one.
let lastAsked = 0;
let lastKept = 0;

/** Reads the selected catalogue into the store. */
export async function loadCatalog(catalogId = businessStore.selectedCatalogId) {
  const place = (lastAsked += 1);
  const reply = await getCatalogById(catalogId);
  if (reply?.success && reply.data && place > lastKept) {
    lastKept = place;
    storeCatalog(reply.data);
  }
  return reply;
}

/** A refusal may mean that a colleague has deleted the catalogue: its home then looks for another one. */
export function doubtCatalog(reply: ApiEnvelope | undefined) {
  if (reply && !reply.success) businessStore.updateHasFetchedCatalogs(false);
}

/** Changes some fields of the selected catalogue, on the server and in the store. The server then fills in the rest. */
export async function saveCatalog(change: Change<Catalog>) {
  const { selectedCatalogId } = businessStore;
  const reply = await writeWhole(
    {
      load: () => getCatalogById(selectedCatalogId),
      send: (catalog) => updateCatalog(selectedCatalogId, catalog),
      keep: (catalog) => {
        lastKept = lastAsked += 1;
        storeCatalog(catalog);
      },
    },
    change,
  );
  if (reply?.success) await loadCatalog(selectedCatalogId);
  else doubtCatalog(reply);
  return reply;
}
