import { useLatestCallback } from '@/core/useLatestCallback';
import { DEFAULT_ITEM_FILTERS, type ItemFilters, type ItemSort } from '@/features/items/shared/itemQueries';
import { itemUseCases, type ItemUseCase } from '@/features/items/shared/itemUseCases';
import { createFilterString } from '@/ui/lists/filters';
import { useListFilters } from '@/ui/lists/useListFilters';

/** Which items the user wants to see, and in which order. */
export function useItemFilters() {
  const list = useListFilters<ItemFilters, ItemSort>(DEFAULT_ITEM_FILTERS, 'name', 'NEWEST');
  const { search, setFilters, reload } = list;
  return {
    ...list,
    /** Removes all filters and loads the list again. */
    restart: useLatestCallback(() => reload()),
    setFilters: (next: ItemFilters) => {
      if (createFilterString(next, DEFAULT_ITEM_FILTERS)) setFilters(next);
      else reload();
    },
    selectUseCase: useLatestCallback((useCase: ItemUseCase) => {
      search.close();
      setFilters({ ...DEFAULT_ITEM_FILTERS, ...itemUseCases[useCase] });
    }),
  };
}

export type ItemListState = ReturnType<typeof useItemFilters>;
