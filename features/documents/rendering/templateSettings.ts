import { observable, runInAction } from 'mobx';
import { useQuery } from '@tanstack/react-query';
import { getTemplateSettings } from '@/api/invoices';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import type { TemplateSettings } from '@/core/stores/types';

/** Counts the saved changes of the look, so that open documents are drawn again. */
const savedLooks = observable.box(0);
export const lookVersion = () => savedLooks.get();

/** Lays the server's look over the one in the store. */
export function keepTemplateSettings(businessId: string, settings: Partial<TemplateSettings>, isSaved = false): void {
  if (businessStore.selectedBusinessId !== businessId) return;
  runInAction(() => {
    businessStore.updateTemplateSettings({ ...businessStore.templateSettings, ...settings });
    if (isSaved) savedLooks.set(savedLooks.get() + 1);
    else businessStore.updateHasFetchedTemplateSettings(true);
  });
}

/** Loads the look of the selected business's documents into the store, unless it is there. For observers. */
export function useTemplateSettings() {
  const { selectedBusinessId, hasFetchedTemplateSettings } = businessStore;
  const { isFetching, isError, refetch } = useQuery({
    queryKey: ['templateSettings', selectedBusinessId],
    enabled: Boolean(selectedBusinessId) && !hasFetchedTemplateSettings,
    queryFn: async () => {
      const { data } = await expectSuccess(getTemplateSettings(selectedBusinessId));
      // A business that has chosen nothing yet has the usual look.
      if (data) keepTemplateSettings(selectedBusinessId, data);
      return data ?? null;
    },
    gcTime: 0,
  });
  return { isLoading: isFetching, hasFailed: isError && !isFetching, retry: () => void refetch() };
}
