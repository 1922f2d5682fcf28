import { useMemo, useState } from 'react';
import type { CrmGroup } from '@/api/customers';
import { useLatestCallback } from '@/core/useLatestCallback';
import { defaultClientFilters, type ClientFilters, type ClientSort } from '@/features/customers/shared/clientQueries';
import { useListSearch } from '@/ui/lists/useListSearch';
import { chipOf, narrowBy, type ContactScope } from './clientFilters';

/** Which people the user wants to see, and in which order. The order by date is kept apart: it outlasts the filters. */
export function useClientFilters(groups: readonly CrmGroup[]) {
  const [scope, setScope] = useState<ContactScope>('ALL');
  const [chosen, setFilters] = useState(defaultClientFilters);
  // A group that has been deleted since has no chip any more, and must not hide everybody.
  const isGroupGone = chosen.crmGroupId !== '' && !groups.some(({ _id }) => _id === chosen.crmGroupId);
  const filters = useMemo(() => (isGroupGone ? { ...chosen, crmGroupId: '' } : chosen), [chosen, isGroupGone]);
  const [sort, setSort] = useState<ClientSort>('NEWEST');
  const search = useListSearch();
  const { term } = search;
  const asked = useMemo(() => (term ? { ...filters, fullName: term } : filters), [filters, term]);
  const isByDate = filters.sortBy === defaultClientFilters.sortBy;

  const restart = (next: ClientFilters) => {
    search.close();
    setFilters(next);
  };
  return {
    /** What the list shows: with the term in the search box. */
    question: { scope, filters: asked, sort: isByDate ? sort : 'NEWEST' } as const,
    search,
    scope,
    setScope: (next: ContactScope) => {
      // Categories and groups aren't the same in every scope.
      setFilters({ ...filters, customerCategory: '', crmGroupId: '' });
      setScope(next);
    },
    closeSearch: useLatestCallback(search.close),
    /** The filters for the search dialog, which also offers the order by date. */
    filters: { ...filters, ...(isByDate && sort === 'OLDEST' && { order: 'asc' }) },
    setFilters: (next: ClientFilters) => {
      const wantsDate = next.sortBy === defaultClientFilters.sortBy;
      if (wantsDate) setSort(next.order === 'asc' ? 'OLDEST' : 'NEWEST');
      restart(wantsDate ? { ...next, order: defaultClientFilters.order } : next);
    },
    clearFilters: () => restart(defaultClientFilters),
    selectChip: useLatestCallback((chip: string) => restart(narrowBy(chip, filters.type))),
    selectType: (type: string) => {
      if (type === filters.type) search.close();
      else restart(narrowBy(chipOf(filters), type));
    },
    /** Undefined when the people aren't ordered by date. */
    sort: isByDate ? sort : undefined,
    selectSort: (next: ClientSort) => {
      const { sortBy, order } = defaultClientFilters;
      setFilters({ ...filters, sortBy, order });
      setSort(next);
    },
  };
}
