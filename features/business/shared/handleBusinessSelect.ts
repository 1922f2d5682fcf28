import { getBusinessSettings } from '@/api/company';
import { getEstimateList } from '@/api/estimates';
import { getExpenseList, getIncomeList } from '@/api/expenses';
import { businessStore } from '@/core/stores/business';
import type { ServerRecord } from '@/core/stores/types';
import { loadBusinessSettings, storeBusinessSettings } from '@/session/businessData';

/**
 * Makes another business the selected one and loads what its first screens show. Tells whether it came to its end: not
 * when the business was selected already, nor when the user has moved on to yet another one, whose data stay untouched.
 */
export async function handleBusinessSelect(companyId: string): Promise<boolean> {
  if (!select(companyId)) return false;
  const estimates = await getEstimateList(companyId, 0);
  const expenses = await getExpenseList(companyId, 0);
  const incomes = await getIncomeList(companyId, 0);
  const settings = await getBusinessSettings(companyId);
  if (businessStore.selectedBusinessId !== companyId) return false;

  // A page that could not be loaded stays as the selection left it: empty and not fetched.
  if (estimates?.success) {
    businessStore.updateEstimateListFirstPage(rows(estimates.data));
    businessStore.updateHasFetchedEstimatesBefore(true);
  }
  if (expenses?.success) {
    businessStore.updateExpenseListFirstPage(rows(expenses.items));
    businessStore.updateHasFetchedExpensesBefore(true);
  }
  if (incomes?.success) {
    businessStore.updateIncomeListFirstPage(rows(incomes.items));
    businessStore.updateHasFetchedIncomesBefore(true);
  }
  if (settings?.success && settings.info) storeBusinessSettings(companyId, settings.info);
  await businessStore.getBusinessInitialData(companyId);
  return true;
}

/** Selects a business that has just been created: it has settings, but no documents yet. */
export async function selectNewBusiness(companyId: string): Promise<void> {
  if (select(companyId)) await loadBusinessSettings(companyId);
}

/** The store empties what belonged to the old business and selects the new one's financial year before this returns. */
function select(companyId: string): boolean {
  if (companyId === businessStore.selectedBusinessId) return false;
  businessStore.updateSelectedBusinessId(companyId);
  return true;
}

const rows = (page: object[] | undefined) => (page ?? []) as ServerRecord[];
