import { useMemo } from 'react';
import type { VoucherItem } from '@/api/vouchers';
import { businessStore } from '@/core/stores/business';
import { useCoaJsonData, useResolvedPostingPaths } from '@/features/accounting/shared/coaQueries';
import { getJournalReorderAnchors } from '@/features/accounting/shared/postingPaths';
import { reorderJournalVoucherItems } from './voucherOrder';

/** By what the lines of vouchers are ordered. For observers. */
export function useLineOrder() {
  const { selectedBusinessId, selectedFYId } = businessStore;
  const { data: paths } = useResolvedPostingPaths(selectedBusinessId, selectedFYId);
  const { coaJson } = useCoaJsonData(selectedBusinessId, selectedFYId);
  return useMemo(() => getJournalReorderAnchors(paths, coaJson), [paths, coaJson]);
}

/** A voucher's lines in the order in which they are shown. For observers. */
export function useOrderedLines(lines: readonly VoucherItem[] | null | undefined): VoucherItem[] {
  const anchors = useLineOrder();
  return useMemo(() => reorderJournalVoucherItems(lines ?? [], anchors), [lines, anchors]);
}
