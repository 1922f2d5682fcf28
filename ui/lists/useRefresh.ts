import { useState } from 'react';

/** The state of a pull-to-refresh: it lasts as long as the reload runs, whether that ends well or not. */
export function useRefresh(handleRefresh?: () => unknown): { refreshing: boolean; onRefresh: () => Promise<void> } {
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = async () => {
    setRefreshing(true);
    try {
      await handleRefresh?.();
    } catch {
      // What failed is shown by the screen whose data it is.
    } finally {
      setRefreshing(false);
    }
  };
  return { refreshing, onRefresh };
}
