import { runInAction } from 'mobx';
import { businessStore } from '@/core/stores/business';
import type { FinancialYear } from '@/core/stores/types';

/** The last day of a year that has no end. */
export const UNLIMITED_FY_TO_DATE = 100_000_000_000_000;

/** The year that screens start from. */
export const usualFinancialYear = (): FinancialYear | undefined =>
  businessStore.financialYears.find((year) => year.default || year._id === businessStore.selectedFYId);

/**
 * Takes over the years of a business wherever they are read: in the store, and in the business's record, from which home
 * and the next selection of the business take them. The selected year stays as long as it is among them. For a business
 * that is no longer selected, nothing happens.
 */
export function storeFinancialYears(companyId: string, list: readonly FinancialYear[]) {
  const { selectedBusiness, selectedFYId } = businessStore;
  if (!selectedBusiness || selectedBusiness._id !== companyId) return;
  const years = list.filter(({ deleted }) => !deleted);
  runInAction(() => {
    businessStore.updateFinancialYears(years);
    businessStore.updateSingleBusinessInPlace(companyId, {
      accountingSetting: { ...selectedBusiness.accountingSetting, financialYear: years },
    });
    if (years.some(({ _id }) => _id === selectedFYId)) return;
    businessStore.updateSelectedFYId((years.find((year) => year.default) ?? years[0])?._id ?? '');
  });
}
