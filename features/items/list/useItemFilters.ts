import { useMemo, useState } from 'react';
import { useLatestCallback } from '@/core/useLatestCallback';
import { DEFAULT_ITEM_FILTERS, type ItemFilters, type ItemSort } from '@/features/items/shared/itemQueries';
import { itemUseCases, type ItemUseCase } from '@/features/items/shared/itemUseCases';
import { createFilterString } from '@/ui/lists/filters';
import { useListSearch } from '@/ui/lists/useListSearch';

/** Which items the user wants to see, and in which order. A search by name and the filters replace each other. */
export function useItemFilters() {
  const [filters, setFilters] = useState<ItemFilters>(DEFAULT_ITEM_FILTERS);
  const [sort, setSort] = useState<ItemSort>('NEWEST');
  const [reloads, setReloads] = useState(0);
  const search = useListSearch();
  const { term } = search;
  if (term && filters !== DEFAULT_ITEM_FILTERS) setFilters(DEFAULT_ITEM_FILTERS);

  /** All items again, as the server has them now. */
  const restart = useLatestCallback(() => {
    search.putAside();
    setFilters(DEFAULT_ITEM_FILTERS);
    setReloads((count) => count + 1);
  });
  return {
    /** What the list shows. */
    question: {
      filters: useMemo(() => (term ? { ...DEFAULT_ITEM_FILTERS, name: term } : filters), [term, filters]),
      sort,
      isTyping: search.isTyping,
      reloads,
    },
    restart,
    search: {
      ...search,
      close: () => {
        search.close();
        setFilters(DEFAULT_ITEM_FILTERS);
      },
    },
    filters,
    setFilters: (next: ItemFilters) => {
      if (createFilterString(next, DEFAULT_ITEM_FILTERS)) setFilters(next);
      else restart();
    },
    selectUseCase: useLatestCallback((useCase: ItemUseCase) => {
      search.close();
      setFilters({ ...DEFAULT_ITEM_FILTERS, ...itemUseCases[useCase] });
    }),
    sort,
    setSort,
  };
}

export type ItemListState = ReturnType<typeof useItemFilters>;
