import { useQuery } from '@tanstack/react-query';
import { getMostExpensiveItem, type Item } from '@/api/items';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { itemKeys } from '@/features/items/shared/itemQueries';

/** Looks at variants and appointments too, which have their own prices. */
function topPriceOf({ unitPrice, availableVariants = [], appointmentPlans = [] }: Partial<Item> = {}): number {
  const prices = [
    unitPrice,
    ...availableVariants.map((one) => one.unitPrice),
    ...appointmentPlans.map((one) => one.price),
  ];
  return Math.max(...prices.map((price) => Number(price) || 0));
}

/** The price of the selected business's most expensive item. Every change of items makes it stale. */
export function useTopPrice() {
  const companyId = businessStore.selectedBusinessId;
  return useQuery({
    queryKey: [...itemKeys.lists(), companyId, 'topPrice'],
    queryFn: async () => topPriceOf((await expectSuccess(getMostExpensiveItem(companyId))).data?.[0]),
    staleTime: 300_000,
    refetchOnWindowFocus: false,
  });
}
