import { useMemo } from 'react';
import { useQuery, type UseQueryOptions } from '@tanstack/react-query';
import { getItemUnits } from '@/api/items';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { FALLBACK_UNITS_RESPONSE, itemUnitsQueryKey, resolveItemUnitForDisplay, type ItemUnitsResponse } from './units';

const HOUR = 60 * 60_000;

async function loadUnits(): Promise<ItemUnitsResponse> {
  const reply = await getItemUnits();
  if (!Array.isArray(reply?.items) || reply.items.length === 0) return FALLBACK_UNITS_RESPONSE;
  return {
    success: reply.success !== false,
    message: reply.message ?? FALLBACK_UNITS_RESPONSE.message,
    items: reply.items,
    categories: reply.categories ?? FALLBACK_UNITS_RESPONSE.categories,
  };
}

/** The units that items are measured in. It never fails: without the server's list, the built-in one serves. */
export const useItemUnits = (options: Partial<UseQueryOptions<ItemUnitsResponse>> = {}) =>
  useQuery({
    queryKey: itemUnitsQueryKey,
    queryFn: loadUnits,
    staleTime: 24 * HOUR,
    gcTime: 48 * HOUR,
    refetchOnWindowFocus: false,
    ...options,
  });

/** Gives the name of an item's unit in the language of the business. */
export function useResolveItemUnit(): (unit: string | null | undefined) => string {
  const { data = FALLBACK_UNITS_RESPONSE } = useItemUnits();
  return useMemo(
    () => (unit) => {
      const language = businessStore.selectedBusinessSettings.lang || userAccountStore.language;
      return resolveItemUnitForDisplay(unit, data.items, language);
    },
    [data],
  );
}
