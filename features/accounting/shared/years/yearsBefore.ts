import type { FinancialYear } from '@/core/stores/types';

type Start = Pick<FinancialYear, '_id' | 'fromDate'>;

/** The earliest first. Years that begin on the same day stay in the order in which they were created. */
export const yearsInOrder = <Year extends Start>(years: readonly Year[]): Year[] =>
  [...years].sort((one, other) => (one.fromDate ?? 0) - (other.fromDate ?? 0));

/** The years that come before this one, the latest first. A business's first year has none. */
export function yearsBefore<Year extends Start>(years: readonly Year[], { _id }: Pick<Start, '_id'>): Year[] {
  const inOrder = yearsInOrder(years);
  const place = inOrder.findIndex((year) => year._id === _id);
  return place > 0 ? inOrder.slice(0, place).reverse() : [];
}
