import { runInAction } from 'mobx';
import { getFinancialYears } from '@/api/financialYears';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import type { FinancialYear } from '@/core/stores/types';

/** The year that screens start from. */
export const usualFinancialYear = (): FinancialYear | undefined =>
  businessStore.financialYears.find((year) => year.default || year._id === businessStore.selectedFYId);

const defaultOf = (years: readonly FinancialYear[] = []) => years.find((year) => year.default && !year.deleted)?._id;

/**
 * Stores the years of a business after any request that reads them: as the list of years, and in the business's record,
 * for home and for the next time that it is selected. The selected year stays while it is among them, unless a
 * colleague has changed the year in which the business works. Does nothing for a business that is no longer selected.
 */
export function storeFinancialYears(
  companyId: string,
  list: readonly FinancialYear[],
  selectedFYId = businessStore.selectedFYId,
) {
  const { selectedBusiness } = businessStore;
  if (!selectedBusiness || selectedBusiness._id !== companyId) return;
  const years = list.filter(({ deleted }) => !deleted);
  // Read from the list of years: the record may be newer, as it also comes with the list of all businesses.
  const known = defaultOf(businessStore.financialYears);
  const wanted = selectedFYId === known ? (defaultOf(years) ?? known) : selectedFYId;
  runInAction(() => {
    businessStore.updateFinancialYears(years);
    businessStore.updateSingleBusinessInPlace(companyId, {
      accountingSetting: { ...selectedBusiness.accountingSetting, financialYear: years },
    });
    const selected = years.find(({ _id }) => _id === wanted) ?? years.find((year) => year.default) ?? years.at(0);
    businessStore.updateSelectedFYId(selected?._id ?? '');
  });
}

let asked = 0;
let taken = 0;

/**
 * Reads the years of a business anew, and takes them over, unless a later answer was quicker. Without a list there is no
 * answer.
 */
export async function loadFinancialYears(companyId: string) {
  asked += 1;
  const turn = asked;
  const reply = await getFinancialYears(companyId);
  if (!reply?.success) return reply;
  if (!Array.isArray(reply.itemInfo)) return undefined;
  if (turn < taken) return reply;
  taken = turn;
  storeFinancialYears(companyId, reply.itemInfo);
  if (companyId === businessStore.selectedBusinessId) businessStore.updateHasFetchedFinanchialYears(true);
  return reply;
}

/**
 * The year into which a new record goes that names its year, read anew: a colleague may have let the business work in
 * another one since the app heard of it. It stays as long as the user has chosen one to work in, and fails when the years
 * can't be had.
 */
export async function readCurrentYearId(companyId: string): Promise<string> {
  const { itemInfo } = await expectSuccess(loadFinancialYears(companyId));
  const { selectedBusinessId, selectedFYId } = businessStore;
  return (companyId === selectedBusinessId ? selectedFYId : defaultOf(itemInfo)) ?? '';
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
