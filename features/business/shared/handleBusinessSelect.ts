import { getExpenseList, getIncomeList } from '@/api/expenses';
import { businessStore } from '@/core/stores/business';
import type { ServerRecord } from '@/core/stores/types';
import { awaitBusinessSettings } from '@/session/businessData';

/**
 * Makes another business the selected one and loads its settings; the first pages of its expenses and incomes come
 * behind them. Tells whether it came to its end: not when the business was selected already, nor when the user has moved
 * on to yet another one, whose data stay untouched.
 */
export async function handleBusinessSelect(companyId: string): Promise<boolean> {
  if (!select(companyId)) return false;
  void loadFirstPages(companyId);
  await awaitBusinessSettings(companyId);
  return businessStore.selectedBusinessId === companyId;
}

/** Selects a business that has just been created: it has settings, but no documents yet. */
export async function selectNewBusiness(companyId: string): Promise<void> {
  if (select(companyId)) await awaitBusinessSettings(companyId);
}

/**
 * Selects a business. Before this returns, the store has emptied the old one's data and selected the new one's
 * financial year.
 */
function select(companyId: string): boolean {
  if (companyId === businessStore.selectedBusinessId) return false;
  businessStore.updateSelectedBusinessId(companyId);
  return true;
}

/** A page that can't be loaded stays as the selection left it: empty and not fetched. */
async function loadFirstPages(companyId: string): Promise<void> {
  const load = async <R extends { success?: boolean }>(page: Promise<R | undefined>, store: (reply: R) => void) => {
    const reply = await page;
    if (reply?.success && businessStore.selectedBusinessId === companyId) store(reply);
  };
  await Promise.all([
    load(getExpenseList(companyId, 0), ({ items }) => {
      businessStore.updateExpenseListFirstPage(rows(items));
      businessStore.updateHasFetchedExpensesBefore(true);
    }),
    load(getIncomeList(companyId, 0), ({ items }) => {
      businessStore.updateIncomeListFirstPage(rows(items));
      businessStore.updateHasFetchedIncomesBefore(true);
    }),
  ]);
}

const rows = (page: object[] | undefined) => (page ?? []) as ServerRecord[];
