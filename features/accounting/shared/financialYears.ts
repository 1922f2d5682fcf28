import type { FinancialYear } from '@/core/stores/types';
import { userAccountStore } from '@/core/stores/userAccount';
import { t } from '@/core/translations/LanguageProvider';
import { formatDate, withinEdgeDay } from '@/ui/dates/dates';
import { leftToRightText, lineAfterName, numbersOnOneLine } from '@/ui/look/leftToRight';

/** The last day of a year that has no end. */
export const UNLIMITED_FY_TO_DATE = 100_000_000_000_000;

/** The year's name; a business's first year is named by a text key. */
export const financialYearTitle = (year: FinancialYear | undefined) => t(year?.title ?? '');

/** The last day, as it stands after a year's name; empty when the year has no end. */
export function financialYearEnd(year: FinancialYear | undefined): string {
  if (!year?.toDate || year.toDate === UNLIMITED_FY_TO_DATE) return '';
  const { language, isPersian } = userAccountStore;
  const end = formatDate(withinEdgeDay(year.toDate), isPersian ? 'DD-MM-YYYY' : 'MMM DD YYYY', { language });
  // Keeps the date on one line.
  return leftToRightText(numbersOnOneLine(end).replaceAll(' ', '\u00A0'));
}

/** The year's name with its last day. */
export function financialYearLine(year: FinancialYear | undefined): string {
  const end = financialYearEnd(year);
  return end ? lineAfterName(financialYearTitle(year), ` - ${t('ENDING_IN')} ${end}`) : financialYearTitle(year);
}
