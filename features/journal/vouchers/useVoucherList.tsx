import { useState } from 'react';
import { filterSortJournalLedger, type Voucher } from '@/api/vouchers';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { t } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useCoaJsonData } from '@/features/accounting/shared/coaQueries';
import { useScreenYear } from '@/features/accounting/shared/years/useScreenYear';
import { JournalFilterBar } from '@/features/journal/shared/JournalFilterBar';
import { voucherKeys } from '@/features/journal/shared/voucherQueries';
import { EmptyList } from '@/ui/lists/EmptyList';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import { usePagedList } from '@/ui/lists/usePagedList';
import { DEFAULT_VOUCHER_FILTERS, describeVoucherFilters, voucherQuery, type VoucherFilters } from './voucherFilters';
import { VoucherSearchModal } from './VoucherSearchModal';

/**
 * The vouchers of one year, with what narrows them, for an observing screen. `toolbar` stands above the rows. `onYear`
 * runs when the user has chosen another year.
 */
export function useVoucherList({ onYear }: { onYear?: () => void } = {}) {
  const companyId = businessStore.selectedBusinessId;
  const [filters, setFilters] = useState(DEFAULT_VOUCHER_FILTERS);
  const [isSearching, setIsSearching] = useState(false);
  const { selectedFY, yearSelector, isLoadingYears } = useScreenYear({
    onSelect: () => {
      setFilters(DEFAULT_VOUCHER_FILTERS);
      onYear?.();
    },
  });
  const fyId = selectedFY?._id ?? '';
  const { coaJson } = useCoaJsonData(companyId, fyId);
  const query = voucherQuery(filters);
  const { rows, listProps, reload } = usePagedList<Voucher>({
    // Without a year there is nothing to ask for.
    queryKey: voucherKeys.list(fyId && companyId, fyId, query),
    loadPage: (page) => filterSortJournalLedger(companyId, fyId, page, query),
    staleTime: 0,
  });

  /** Begins anew with all vouchers of the year. */
  const showAll = useLatestCallback(async () => {
    // Other filters are another list, which is loaded by itself.
    if (query) setFilters(DEFAULT_VOUCHER_FILTERS);
    else if (fyId) await reload();
  });
  const handleFilter = (next: VoucherFilters) => {
    setIsSearching(false);
    if (voucherQuery(next)) setFilters(next);
    else void showAll();
  };
  return {
    selectedFY,
    coaJson,
    rows,
    isFiltered: query !== '',
    showAll,
    listProps: {
      ...listProps,
      question: [fyId, query],
      // Years that couldn't be loaded say so above.
      emptyState:
        selectedFY || !yearSelector ? (
          <EmptyList isFullWidth imageSource={noItemsPicture()} title={t('NO_ENTRIES')} />
        ) : (
          <></>
        ),
      isLoading: listProps.isLoading || isLoadingYears,
      onRefresh: () => (query ? void showAll() : listProps.onRefresh()),
    },
    toolbar: (
      <>
        <JournalFilterBar
          filterTexts={describeVoucherFilters(filters, t, userAccountStore.language)}
          onSearch={() => setIsSearching(true)}
          onClear={() => void showAll()}
          yearSelector={yearSelector}
        />
        {isSearching ? (
          <VoucherSearchModal
            isModalVisible
            onModalClose={() => setIsSearching(false)}
            filters={filters}
            handleFilter={handleFilter}
          />
        ) : null}
      </>
    ),
  };
}
