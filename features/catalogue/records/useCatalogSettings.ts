import { useQuery } from '@tanstack/react-query';
import { getCatalogSettings, updateCatalogSettings, type CatalogSettings } from '@/api/catalogue';
import { appQueryClient } from '@/core/queryClient';
import { expectSuccess, type ApiEnvelope } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { useOnReturn } from '@/ui/pages/useOnReturn';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { writeWhole } from './writeWhole';

const keyOf = (catalogId: string) => ['catalogSettings', catalogId] as const;

/** Changes settings of the selected catalogue for all pages that show them. */
function handleSettingsChange(change: CatalogSettings) {
  const { selectedCatalogId } = businessStore;
  const queryKey = keyOf(selectedCatalogId);
  return writeWhole<CatalogSettings>(
    {
      load: () => getCatalogSettings(selectedCatalogId),
      send: (settings) => updateCatalogSettings(selectedCatalogId, settings),
      keep: (settings) => {
        // A reading that is under way may be from before.
        void appQueryClient.cancelQueries({ queryKey });
        appQueryClient.setQueryData(queryKey, settings);
      },
    },
    change,
  );
}

/** `change` is the only way in which pages change a setting. It tells a failure; `onSaved` does the rest. */
export function useSettingsChange() {
  const { isBusy, run } = useBusy();
  const change = (settings: CatalogSettings, onSaved: (reply: ApiEnvelope) => void) =>
    void run(async (isHere) => {
      const reply = await handleSettingsChange(settings);
      if (!reply?.success) ToastItAlert(t(reply?.message || 'problem'));
      else if (isHere()) onSaved(reply);
    });
  return { isSaving: isBusy, change };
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
  useOnReturn(() => refetch({ cancelRefetch: false }));
  return { catalogSettings: data, isLoading: isFetching && !data, retry: () => void refetch() };
}
