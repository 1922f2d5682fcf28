import { useQuery } from '@tanstack/react-query';
import { getMostExpensiveItem } from '@/api/items';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { itemKeys } from '@/features/items/shared/itemQueries';

/** The price of the selected business's most expensive item. Every change of items makes it stale. */
export function useTopPrice() {
  const companyId = businessStore.selectedBusinessId;
  return useQuery({
    queryKey: [...itemKeys.lists(), companyId, 'topPrice'],
    queryFn: async () => Number((await expectSuccess(getMostExpensiveItem(companyId))).data?.[0]?.unitPrice) || 0,
    staleTime: 300_000,
    refetchOnWindowFocus: false,
  });
}
