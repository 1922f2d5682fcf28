import { deleteFinancialYear, getFinancialYears, setDefaultFinancialYear } from '@/api/financialYears';
import { removeOrLook, sendOrLook } from '@/core/request/sendOrLook';
import { businessStore } from '@/core/stores/business';
import { loadFinancialYears, storeFinancialYears } from '@/features/accounting/shared/financialYears';

/** Lets the business work in another of its years from now on. */
export async function makeDefaultYear(companyId: string, fyId: string) {
  const reply = await sendOrLook(
    () => setDefaultFinancialYear(companyId, fyId),
    () => getFinancialYears(companyId),
    ({ itemInfo }) => itemInfo?.some((year) => year._id === fyId && year.default),
  );
  if (reply?.success) {
    const years = businessStore.financialYears.map((year) => ({ ...year, default: year._id === fyId }));
    storeFinancialYears(companyId, years, fyId);
    await loadFinancialYears(companyId);
  }
  return reply;
}

export async function removeYear(companyId: string, fyId: string) {
  const reply = await removeOrLook(
    () => deleteFinancialYear(companyId, fyId),
    () => getFinancialYears(companyId),
    ({ itemInfo }) => itemInfo?.every((year) => year._id !== fyId || year.deleted),
  );
  if (reply?.success) {
    const years = reply.itemInfo?.accountingSetting?.financialYear ?? (await getFinancialYears(companyId))?.itemInfo;
    storeFinancialYears(companyId, years ?? businessStore.financialYears.filter(({ _id }) => _id !== fyId));
    // The next visit asks what else has changed.
    if (companyId === businessStore.selectedBusinessId) businessStore.updateHasFetchedFinanchialYears(false);
  }
  return reply;
}
