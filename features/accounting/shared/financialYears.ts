import { runInAction } from 'mobx';
import { getFinancialYears } from '@/api/financialYears';
import { businessStore } from '@/core/stores/business';
import type { FinancialYear } from '@/core/stores/types';
import { userAccountStore } from '@/core/stores/userAccount';
import { t } from '@/core/translations/LanguageProvider';
import { formatDate } from '@/ui/dates/dates';
import { leftToRightText, lineAfterName } from '@/ui/look/leftToRight';

/** The last day of a year that has no end. */
export const UNLIMITED_FY_TO_DATE = 100_000_000_000_000;

/** The year's name; a business's first year is named by a text key. */
export const financialYearTitle = (year: FinancialYear | undefined) => t(year?.title ?? '');

/** The last day, as it stands after a year's name; empty when the year has no end. */
export function financialYearEnd(year: FinancialYear | undefined): string {
  if (!year?.toDate || year.toDate === UNLIMITED_FY_TO_DATE) return '';
  const { language, isPersian } = userAccountStore;
  return leftToRightText(formatDate(year.toDate, isPersian ? 'DD-MM-YYYY' : 'MMM DD YYYY', { language }));
}

/** The year's name with its last day. */
export function financialYearLine(year: FinancialYear | undefined): string {
  const end = financialYearEnd(year);
  return end ? lineAfterName(financialYearTitle(year), ` - ${t('ENDING_IN')} ${end}`) : financialYearTitle(year);
}

/** The year that screens start from. */
export const usualFinancialYear = (): FinancialYear | undefined =>
  businessStore.financialYears.find((year) => year.default || year._id === businessStore.selectedFYId);

/**
 * Takes over the years of a business wherever they are read: in the store, and in the business's record, from which home
 * and the next selection of the business take them. The selected year stays as long as it is among them, unless another
 * one takes its place. For a business that is no longer selected, nothing happens.
 */
export function storeFinancialYears(
  companyId: string,
  list: readonly FinancialYear[],
  selectedFYId = businessStore.selectedFYId,
) {
  const { selectedBusiness } = businessStore;
  if (!selectedBusiness || selectedBusiness._id !== companyId) return;
  const years = list.filter(({ deleted }) => !deleted);
  runInAction(() => {
    businessStore.updateFinancialYears(years);
    businessStore.updateSingleBusinessInPlace(companyId, {
      accountingSetting: { ...selectedBusiness.accountingSetting, financialYear: years },
    });
    const selected = years.find(({ _id }) => _id === selectedFYId) ?? years.find((year) => year.default) ?? years.at(0);
    businessStore.updateSelectedFYId(selected?._id ?? '');
  });
}

/** Reads the years of a business anew, and takes them over. Without a list there is no answer. */
export async function loadFinancialYears(companyId: string) {
  const reply = await getFinancialYears(companyId);
  if (!reply?.success) return reply;
  if (!Array.isArray(reply.itemInfo)) return undefined;
  storeFinancialYears(companyId, reply.itemInfo);
  if (companyId === businessStore.selectedBusinessId) businessStore.updateHasFetchedFinanchialYears(true);
  return reply;
}

/**
 * The year whose books are searched where no screen has chosen one: null when the business has none, nothing when its
 * years couldn't be loaded.
 */
export async function resolveFinancialYearId(companyId: string): Promise<string | null | undefined> {
  if (businessStore.selectedFYId) return businessStore.selectedFYId;
  const reply = await getFinancialYears(companyId);
  if (!reply?.success || !Array.isArray(reply.itemInfo)) return undefined;
  const years = reply.itemInfo;
  return (years.find((year) => year.default && !year.deleted) ?? years.at(0))?._id ?? null;
}
