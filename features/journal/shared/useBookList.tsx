import { useState, type ComponentType } from 'react';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import type { FinancialYear } from '@/core/stores/types';
import { t } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useCoaJsonData } from '@/features/accounting/shared/coaQueries';
import { useScreenYear } from '@/features/accounting/shared/years/useScreenYear';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { usePagedList, type PagedListKey } from '@/ui/lists/usePagedList';
import { JournalFilterBar } from './JournalFilterBar';

export interface BookSearchProps<Filters> {
  onModalClose: () => void;
  /** What the search starts from. It never changes them. */
  filters: Filters;
  /** Receives what was set; hiding the search is up to whoever opened it. */
  handleFilter: (filters: Filters) => void;
  /** The year that is searched. */
  selectedFY?: FinancialYear;
}

interface BookListOptions<Row, Filters> {
  defaults: Filters;
  /** The filters as further pairs of a request's query; empty while none is in force. */
  queryOf: (filters: Filters) => string;
  /** What each filter in force asks for, already translated. */
  describe: (filters: Filters) => string[];
  /** Give the key an empty owner while there is nothing to load. */
  keyOf: (ownerId: string, fyId: string, query: string) => PagedListKey;
  loadPage: (
    companyId: string,
    fyId: string,
    page: number,
    query: string,
  ) => ReturnType<Parameters<typeof usePagedList<Row>>[0]['loadPage']>;
  Search: ComponentType<BookSearchProps<Filters>>;
  /** The year to start in, when it isn't the usual one. */
  startId?: string;
  /** Runs when the user has chosen another year. */
  onYear?: () => void;
}

/** A list of the books in one year, with what narrows it, for an observing screen. `toolbar` stands above the rows. */
export function useBookList<Row, Filters>({
  defaults,
  queryOf,
  describe,
  keyOf,
  loadPage,
  Search,
  startId,
  onYear,
}: BookListOptions<Row, Filters>) {
  const companyId = businessStore.selectedBusinessId;
  const [filters, setFilters] = useState(defaults);
  const [isSearching, setIsSearching] = useState(false);
  const { selectedFY, yearSelector, isLoadingYears } = useScreenYear({
    startId,
    onSelect: () => {
      setFilters(defaults);
      onYear?.();
    },
  });
  const fyId = selectedFY?._id ?? '';
  const chart = useCoaJsonData(companyId, fyId);
  const query = queryOf(filters);
  const { rows, listProps, refetch } = usePagedList<Row>({
    queryKey: keyOf(fyId && companyId, fyId, query),
    loadPage: (page) => loadPage(companyId, fyId, page, query),
    // Always loaded anew, as any document changes the books. Nothing is kept, so the list opens with its first page.
    staleTime: 0,
    gcTime: 0,
  });

  const renew = useLatestCallback(async () => {
    // Doesn't interrupt a load that is under way after a change.
    if (fyId) await refetch({ cancelRefetch: false });
  });
  /** Begins anew with all rows of the year. */
  const showAll = () => {
    // Other filters load the list by themselves.
    if (query) setFilters(defaults);
    else void renew();
  };
  const handleFilter = (next: Filters) => {
    setIsSearching(false);
    if (queryOf(next)) setFilters(next);
    else showAll();
  };
  return {
    selectedFY,
    coaJson: chart.coaJson,
    rows,
    isFiltered: query !== '',
    /** Loads the rows again that the filters leave. */
    renew,
    listProps: {
      ...listProps,
      question: [fyId, query],
      // If the years couldn't be loaded, the selector above tells so.
      emptyState:
        selectedFY || !yearSelector ? (
          <EmptyPage isFiltered={query !== ''} title={t(query ? 'nothingFound' : 'NO_ENTRIES')} />
        ) : (
          <View />
        ),
      isLoading: listProps.isLoading || isLoadingYears,
      onRefresh: () => {
        // Without it, the rows name accounts by their codes alone.
        if (chart.isError) void chart.refetch();
        return query ? showAll() : listProps.onRefresh();
      },
    },
    toolbar: (
      <>
        <JournalFilterBar
          filterTexts={describe(filters)}
          onSearch={() => setIsSearching(true)}
          onClear={showAll}
          yearSelector={yearSelector}
        />
        {isSearching ? (
          <Search
            onModalClose={() => setIsSearching(false)}
            filters={filters}
            handleFilter={handleFilter}
            selectedFY={selectedFY}
          />
        ) : null}
      </>
    ),
  };
}
