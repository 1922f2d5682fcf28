import { useQuery } from '@tanstack/react-query';
import { appQueryClient } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import { businessSettingsQuery } from './businessData';

const ASK_AGAIN_MS = 15_000;

/**
 * Whether the store holds the selected business's own settings. Until then it holds defaults, with a currency that may
 * be wrong. Without a business there is nothing to wait for. For observers.
 */
export const hasOwnSettings = (): boolean => businessStore.settingsBusinessId === businessStore.selectedBusinessId;

/**
 * The same, and as long as the settings are missing they are asked for: at once, when the app comes to the front, when
 * the network returns, and every few seconds. For observers.
 */
export function useBusinessSettings(): boolean {
  const isLoaded = hasOwnSettings();
  useQuery(
    {
      ...businessSettingsQuery(businessStore.selectedBusinessId),
      enabled: !isLoaded,
      refetchInterval: ASK_AGAIN_MS,
    },
    appQueryClient,
  );
  return isLoaded;
}
