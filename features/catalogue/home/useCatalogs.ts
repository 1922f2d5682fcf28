import { useQuery } from '@tanstack/react-query';
import { getCatalogList } from '@/api/catalogue';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { loadCatalog } from '@/features/catalogue/records/catalogRecord';
import { selectedCatalog } from '@/session/selectedCatalog';

/** Reads the business's catalogues and selects one: the selected one while it is listed, else the first. */
async function fetchCatalogList(companyId: string): Promise<boolean> {
  const { data } = await expectSuccess(getCatalogList(companyId));
  if (!data) throw new Error('problem');
  if (businessStore.selectedBusinessId !== companyId) return false;
  const { items } = data;
  businessStore.updateCatalogList(items.map((catalog) => ({ ...catalog })));
  businessStore.updateHasFetchedCatalogs(true);
  if (!items.some(({ _id }) => _id === businessStore.selectedCatalogId)) {
    businessStore.updateSelectedCatalogId(items[0]?._id ?? '');
  }
  if (items.length > 0) await expectSuccess(loadCatalog());
  return true;
}

/** The catalogues of the selected business, read again when something has changed them. For observers. */
export function useCatalogs() {
  const { selectedBusinessId, catalogList, hasFetchedCatalogs } = businessStore;
  const hasCatalog = catalogList.length > 0;
  /** Whether the selected catalogue is known, or that there is none. */
  const isKnown = hasCatalog ? selectedCatalog() !== undefined : hasFetchedCatalogs;
  const isOutdated = !isKnown || !hasFetchedCatalogs;
  const { isFetching, refetch } = useQuery({
    queryKey: ['catalogs', selectedBusinessId],
    enabled: isOutdated && businessStore.hasSelectedBusiness,
    queryFn: () => fetchCatalogList(selectedBusinessId),
    staleTime: 0,
  });
  return { hasCatalog, isKnown, isLoading: isFetching && !isKnown, fetchCatalogList: refetch };
}
