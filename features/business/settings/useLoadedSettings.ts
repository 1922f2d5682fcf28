import { useQuery } from '@tanstack/react-query';
import { businessStore } from '@/core/stores/business';
import { loadBusinessSettings } from '@/session/businessData';

/**
 * Whether the store holds the selected business's own settings. They are loaded at each opening of a screen, as
 * colleagues change them too; those at hand serve until then. For observers.
 */
export function useLoadedSettings() {
  const { selectedBusinessId, settingsBusinessId } = businessStore;
  const isLoaded = Boolean(selectedBusinessId) && settingsBusinessId === selectedBusinessId;
  const { isError, refetch } = useQuery({
    queryKey: ['businessSettings', selectedBusinessId],
    enabled: Boolean(selectedBusinessId),
    queryFn: async () => {
      if (!(await loadBusinessSettings(selectedBusinessId))) throw new Error('problem');
      return true;
    },
    // The store keeps the answer.
    staleTime: 0,
  });
  return { isLoaded, hasFailed: isError && !isLoaded, retry: () => void refetch() };
}
