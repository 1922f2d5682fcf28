import { useState } from 'react';
import { useQuery } from '@tanstack/react-query';
import { businessStore } from '@/core/stores/business';
import { draftsOf } from '@/core/stores/drafts';
import {
  defaultClientFilters,
  useClientsData,
  type ClientFilters,
  type ClientForm,
  type ClientSort,
} from '@/features/customers/shared/clients';
import { createFilterString } from '@/ui/lists/filters';
import { useListSearch } from '@/ui/lists/useListSearch';
import { chipOf, contactScopes, narrowBy, type ContactScope } from './clientFilters';

/**
 * The people of the selected business, as the user narrows and orders them. The order by date is kept apart from the
 * filters: it outlasts them.
 */
export function useClientList() {
  const { selectedBusinessId } = businessStore;
  const [scope, setScope] = useState<ContactScope>('ALL');
  const [filters, setFilters] = useState(defaultClientFilters);
  const [sort, setSort] = useState<ClientSort>('NEWEST');
  const search = useListSearch();

  const isByDate = filters.sortBy === defaultClientFilters.sortBy;
  const asked = search.term ? { ...filters, fullName: search.term } : filters;
  const { listProps, totalCount } = useClientsData(
    selectedBusinessId,
    asked,
    isByDate ? sort : 'NEWEST',
    contactScopes[scope],
    '',
    defaultClientFilters,
  );
  const isFiltered = scope !== 'ALL' || createFilterString(asked, defaultClientFilters) !== '';

  // The server's filters can't judge what only this device knows.
  const drafts = useQuery(draftsOf<ClientForm>('client', selectedBusinessId)).data ?? [];
  const shownDrafts = isFiltered || search.isTyping ? [] : drafts.toReversed();
  const clients = search.isTyping ? [] : listProps.data;
  const isLoading = search.isTyping || listProps.isLoading;

  const restart = (next: ClientFilters) => {
    search.close();
    setFilters(next);
  };
  return {
    scope,
    setScope: (next: ContactScope) => {
      // Neither is there in every scope.
      setFilters({ ...filters, customerCategory: '', crmGroupId: '' });
      setScope(next);
    },
    /** With the term in the search box. The order by date is among them, as the search dialog offers it too. */
    filters: { ...asked, ...(isByDate && sort === 'OLDEST' && { order: 'asc' }) },
    setFilters: (next: ClientFilters) => {
      const wantsDate = next.sortBy === defaultClientFilters.sortBy;
      if (wantsDate) setSort(next.order === 'asc' ? 'OLDEST' : 'NEWEST');
      restart(wantsDate ? { ...next, order: defaultClientFilters.order } : next);
    },
    clearFilters: () => restart(defaultClientFilters),
    chip: chipOf(filters),
    selectChip: (chip: string) => restart(narrowBy(chip, filters.type)),
    selectType: (type: string) => {
      if (type === filters.type) search.close();
      else restart(narrowBy(chipOf(filters), type));
    },
    /** Nothing while the people are ordered by something else. */
    sort: isByDate ? sort : undefined,
    selectSort: (next: ClientSort) => {
      const { sortBy, order } = defaultClientFilters;
      setFilters({ ...filters, sortBy, order });
      setSort(next);
    },
    search,
    isFiltered,
    totalCount,
    listProps: {
      ...listProps,
      /** Another question begins at the top. */
      key: JSON.stringify([scope, sort, asked]),
      data: [...shownDrafts, ...clients] as ClientForm[],
      // A draft of changes has the id of the person, who has a row as well.
      keyExtractor: ({ _id, uniqueId }: ClientForm) => String(uniqueId ?? _id),
      isLoading,
      isLoadingMore: listProps.isLoadingMore || (isLoading && shownDrafts.length > 0),
    },
  };
}
