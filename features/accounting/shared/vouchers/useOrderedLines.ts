import { useMemo } from 'react';
import type { VoucherItem } from '@/api/vouchers';
import { businessStore } from '@/core/stores/business';
import { useResolvedPostingPaths } from '@/features/accounting/shared/coaQueries';
import { getJournalReorderAnchors } from '@/features/accounting/shared/postingPaths';
import { reorderJournalVoucherItems } from './voucherOrder';

/** A voucher's lines in the order in which they are shown. For observers. */
export function useOrderedLines(lines: readonly VoucherItem[] | null | undefined): VoucherItem[] {
  const { data: paths } = useResolvedPostingPaths(businessStore.selectedBusinessId, businessStore.selectedFYId);
  return useMemo(() => reorderJournalVoucherItems(lines ?? [], getJournalReorderAnchors(paths)), [lines, paths]);
}
