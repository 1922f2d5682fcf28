import { filterSortJournalLedger, type Voucher } from '@/api/vouchers';
import { voucherKeys } from '@/features/accounting/shared/vouchers/voucherQueries';
import { useBookList } from '@/features/journal/shared/useBookList';
import { DEFAULT_VOUCHER_FILTERS, describeVoucherFilters, voucherQuery, type VoucherFilters } from './voucherFilters';
import { VoucherSearchModal } from './VoucherSearchModal';

/**
 * The vouchers of one year, with what narrows them, for an observing screen. `toolbar` stands above the rows. It starts in
 * the year `startId`, else in the usual one; `onYear` runs when the user has chosen another year.
 */
export const useVoucherList = (year: { startId?: string; onYear?: () => void } = {}) =>
  useBookList<Voucher, VoucherFilters>({
    defaults: DEFAULT_VOUCHER_FILTERS,
    queryOf: voucherQuery,
    describe: describeVoucherFilters,
    keyOf: voucherKeys.list,
    loadPage: filterSortJournalLedger,
    Search: VoucherSearchModal,
    ...year,
  });
