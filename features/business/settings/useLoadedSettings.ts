import { useQuery } from '@tanstack/react-query';
import { businessStore } from '@/core/stores/business';
import { businessSettingsQuery } from '@/session/businessData';
import { hasOwnSettings } from '@/session/useBusinessSettings';

/**
 * Whether the store holds the selected business's own settings. They are loaded at each opening of a screen, as
 * colleagues change them too; those at hand serve until then. For observers.
 */
export function useLoadedSettings() {
  const { selectedBusinessId } = businessStore;
  const isLoaded = hasOwnSettings();
  const { isError, refetch } = useQuery({
    ...businessSettingsQuery(selectedBusinessId),
    enabled: Boolean(selectedBusinessId),
  });
  return { isLoaded, hasFailed: isError && !isLoaded, retry: () => void refetch() };
}
