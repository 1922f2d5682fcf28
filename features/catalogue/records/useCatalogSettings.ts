import { useQuery } from '@tanstack/react-query';
import { getCatalogSettings, updateCatalogSettings, type CatalogSettings } from '@/api/catalogue';
import { appQueryClient } from '@/core/queryClient';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { writeWhole } from './writeWhole';

const keyOf = (catalogId: string) => ['catalogSettings', catalogId] as const;

/** The only way to change settings of the selected catalogue: every page that shows them follows. */
export function handleSettingsChange(change: CatalogSettings) {
  const { selectedCatalogId } = businessStore;
  const queryKey = keyOf(selectedCatalogId);
  return writeWhole<CatalogSettings>(
    {
      load: () => getCatalogSettings(selectedCatalogId),
      send: (settings) => updateCatalogSettings(selectedCatalogId, settings),
      keep: (settings) => {
        // A load that began earlier may bring the old settings.
        void appQueryClient.cancelQueries({ queryKey });
        appQueryClient.setQueryData(queryKey, settings);
      },
    },
    change,
  );
}

/** How the selected catalogue sells and looks, read anew each time the user comes to the page. For observers. */
export function useCatalogSettings() {
  const { selectedCatalogId } = businessStore;
  const { data, isFetching, refetch } = useQuery({
    queryKey: keyOf(selectedCatalogId),
    enabled: selectedCatalogId !== '',
    queryFn: async () => (await expectSuccess(getCatalogSettings(selectedCatalogId))).data ?? {},
    staleTime: 0,
  });
  return { catalogSettings: data, isLoading: isFetching && !data, retry: () => void refetch() };
}
