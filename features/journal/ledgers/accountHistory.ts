import { getTafsil, type TafsilKind } from '@/api/accountingReports';
import {
  filterSortGLHistory,
  getAccountBalance,
  getAccountTable,
  type AccountBalanceSummary,
  type AccountHistoryRow,
} from '@/api/ledger';
import { expectSuccess, type ApiEnvelope } from '@/core/request/apiRequest';

interface AccountHistory {
  loadPage: (
    page: number,
  ) => Promise<ApiEnvelope<{ itemInfo: { items: AccountHistoryRow[]; totalPages: number } }> | undefined>;
  loadSummary: () => Promise<AccountBalanceSummary | undefined>;
}

/**
 * What was posted to an account in a year. Of a record in a register it is all under its code: payments may have gone to
 * another account of the same kind before, or go there now.
 */
export function accountHistory(companyId: string, fyId: string, slug: string, register?: TafsilKind): AccountHistory {
  if (!register) {
    return {
      loadPage: (page) => getAccountTable(companyId, fyId, slug, page),
      loadSummary: async () => (await expectSuccess(getAccountBalance(companyId, fyId, slug))).itemInfo,
    };
  }
  const code = slug.slice(slug.lastIndexOf('/') + 1);
  return {
    loadPage: (page) => filterSortGLHistory(companyId, fyId, page, `&accountSlug2=${code}`),
    loadSummary: async () => {
      const { itemInfo } = await expectSuccess(getTafsil(companyId, fyId, register));
      const found = itemInfo?.items.find(({ _id }) => _id === code);
      if (!found) return undefined;
      const { totalDebit, totalCredit, balanceDebit, balanceCredit } = found;
      return { totalDebit, totalCredit, totalCurrentBalance: balanceDebit - balanceCredit };
    },
  };
}
