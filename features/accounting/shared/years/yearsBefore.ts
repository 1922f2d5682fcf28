import type { FinancialYear } from '@/core/stores/types';

type Start = Pick<FinancialYear, 'fromDate'>;

/** The years that begin earlier than this one, the latest first. A business's first year has none. */
export const yearsBefore = <Year extends Start>(years: readonly Year[], { fromDate }: Start): Year[] =>
  years
    .filter((year) => (year.fromDate ?? 0) < (fromDate ?? 0))
    .sort((one, other) => (other.fromDate ?? 0) - (one.fromDate ?? 0));
