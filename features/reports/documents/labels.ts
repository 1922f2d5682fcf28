import type { FinancialYear } from '@/core/stores/types';
import type { TextKey } from '@/core/texts/tables';
import { bt } from '@/core/translations/LanguageProvider';
import { isDayOver } from '@/features/figures/invoiceState';
import { withinEdgeDay } from '@/ui/dates/dates';

/** Texts in the language and the words of the business, by their keys. Ask anew for each document. */
export const labelsOf = <Key extends TextKey>(...keys: Key[]) =>
  Object.fromEntries(keys.map((key) => [key, bt(key)])) as Record<Key, string>;

/** Till when a report reaches: to the day that was picked, else to the end of a year that is over, else to today. */
export function endOfReport(picked: number | null | undefined, year: FinancialYear | undefined): number | null {
  if (picked) return picked;
  const end = year?.toDate && withinEdgeDay(year.toDate);
  return end && isDayOver(end) ? end : null;
}
