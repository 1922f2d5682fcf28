import { useMemo, useState } from 'react';
import { useLatestCallback } from '@/core/useLatestCallback';
import { createFilterString } from './filters';
import { useListSearch } from './useListSearch';

/**
 * Which rows of a list the user wants to see, and in which order. A search and the filters replace each other; the
 * server gets the term as the filter `searchField`.
 */
export function useListFilters<Filters extends object, Sort extends string>(
  defaults: Filters,
  searchField: keyof Filters & string,
  firstSort: Sort,
  minSearchLength?: number,
) {
  const [filters, setFilters] = useState(defaults);
  const [sort, setSort] = useState(firstSort);
  const [reloads, setReloads] = useState(0);
  const search = useListSearch(minSearchLength);
  const { term } = search;
  if (term && filters !== defaults) setFilters(defaults);

  /** Asks the server also for rows that are at hand. */
  const reload = useLatestCallback((next: Filters = defaults) => {
    search.putAside();
    setFilters(createFilterString(next, defaults) ? next : defaults);
    setReloads((count) => count + 1);
  });
  return {
    /** What the list shows. */
    question: {
      filters: useMemo(
        () => (term ? { ...defaults, [searchField]: term } : filters),
        [defaults, searchField, term, filters],
      ),
      sort,
      isTyping: search.isTyping,
      reloads,
    },
    reload,
    search: {
      ...search,
      close: () => {
        search.close();
        setFilters(defaults);
      },
    },
    filters,
    setFilters,
    sort,
    setSort,
  };
}
